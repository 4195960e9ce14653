/* What stands in the place of products. */
import { StyleSheet, View } from 'react-native';
import EmptyResults from '@/assets/illustrations/empty-results.svg';
import { useColumns } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { ROW_PICTURE } from '@/features/product/ProductTile';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { gridStyles, PHONE_COLUMNS, type Layout } from './EntryList';

const SKELETON_ROWS = 4;

export function ListSkeleton({ layout }: { layout: Layout }) {
  const columns = useColumns(PHONE_COLUMNS[layout]);
  const isRow = layout === 'list';
  return (
    <Skeleton style={[gridStyles.grid, styles.skeleton]}>
      {Array.from({ length: columns * SKELETON_ROWS }, (_, place) => (
        <View key={place} style={[gridStyles.cell, styles[layout], { width: `${100 / columns}%` }]}>
          <Bone aspectRatio={1} width={isRow ? ROW_PICTURE : '100%'} />
          <View style={styles.lines}>
            <Bone width="90%" />
            <Bone width="65%" />
            <Bone width="35%" />
          </View>
        </View>
      ))}
    </Skeleton>
  );
}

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

const styles = StyleSheet.create({
  skeleton: { flexDirection: 'row', flexWrap: 'wrap' },
  grid: { gap: space.sm },
  list: { flexDirection: 'row', gap: space.md },
  lines: { flexGrow: 1, gap: space.sm, paddingVertical: space.xs },
});
