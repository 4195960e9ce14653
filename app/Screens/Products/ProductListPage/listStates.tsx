/* What stands in the place of products. */
import EmptyResults from '@/assets/illustrations/empty-results.svg';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { useNavigate } from '@/foundation/navigation/useNavigate';

export function NoResults({ search }: { search?: string }) {
  const title = search ? `No results found for "${search}"` : 'No results found';
  return <EmptyState illustration={<EmptyResults />} title={title} />;
}

/** For an address that names neither a category nor a search. */
export function UnknownList() {
  const { navigate } = useNavigate();
  return (
    <EmptyState illustration={<EmptyResults />} title="We couldn't find this page">
      <Button title="Browse Categories" onPress={() => navigate('Categories')} />
    </EmptyState>
  );
}
