import { StyleSheet, View } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { radius, size, space } from '@/foundation/theme/tokens';
import { PICTURE_WIDTH } from '../cards/AuctionCard';

const ROWS = 4;

export function AuctionListSkeleton() {
  const columns = useColumns(1);
  return (
    <Skeleton style={styles.list}>
      {Array.from({ length: columns * ROWS }, (_, place) => (
        <View key={place} style={[styles.card, { width: `${100 / columns}%` }]}>
          <View style={styles.top}>
            <View style={styles.pictureColumn}>
              <Bone aspectRatio={1} width={PICTURE_WIDTH} />
              <Bone height={32} radius={radius.md} />
            </View>
            <View style={styles.lines}>
              <Bone width="90%" />
              <Bone width="65%" />
              <Bone width="35%" />
            </View>
          </View>
          <Bone height={size.touch} radius={radius.md} />
        </View>
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden' },
  card: { gap: space.sm, paddingHorizontal: space.lg, paddingVertical: space.sm },
  top: { flexDirection: 'row', gap: space.md },
  pictureColumn: { gap: space.xs },
  lines: { flex: 1, gap: space.md, paddingVertical: space.xs },
});
