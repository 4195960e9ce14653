/* What stands in the place of products. */
import EmptyResults from '@/assets/illustrations/empty-results.svg';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { decodeLeniently } from '@/foundation/queries';

export function NoResults({ search }: { search?: string }) {
  // A link hands its search text over percent-encoded.
  const title = search ? `No results found for "${decodeLeniently(search)}"` : 'No results found';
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
