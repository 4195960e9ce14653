/* What stands in the place of products. */
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import type { NoticeProps } from '@/components/content/Notice';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { decodeLeniently } from '@/foundation/queries';

function NoProducts(props: Pick<NoticeProps, 'title' | 'isPageTitle'>) {
  const { navigate } = useNavigate();
  return (
    <EmptyState icon="search" {...props}>
      <Button title="Browse Categories" onPress={() => navigate('Categories')} />
    </EmptyState>
  );
}

export function NoResults({ search }: { search?: string }) {
  // A link hands its search text over percent-encoded.
  const title = search ? `No results found for "${decodeLeniently(search)}"` : 'No results found';
  return <NoProducts title={title} />;
}

/** For an address that names neither a search nor a category that the shop knows. */
export const UnknownList = (props: Pick<NoticeProps, 'isPageTitle'>) => (
  <NoProducts title="We couldn't find this page" {...props} />
);
