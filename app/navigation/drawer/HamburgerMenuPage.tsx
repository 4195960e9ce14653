import { EmptyState } from '@/components/content/EmptyState';

export function HamburgerMenuPage() {
  return <EmptyState icon="sparkle" title="Coming soon" message="The menu is still being made." />;
}
