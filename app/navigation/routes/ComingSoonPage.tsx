import { EmptyState } from '@/components/content/EmptyState';
import { PlainPage } from './PlainPage';

export function ComingSoonPage() {
  return (
    <PlainPage>
      <EmptyState icon="sparkle" title="Coming soon" message="This page is still being made." />
    </PlainPage>
  );
}
