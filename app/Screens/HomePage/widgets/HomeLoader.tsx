/*
 * Draws the placeholders for the whole feed, or for its category strip alone, with the same
 * category bones in both. The exported measures are also used by the widgets for the real content.
 */
import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { radius, space, textStyle } from '@/foundation/theme/tokens';

/* What the real rows share with their placeholders, so that nothing moves when they arrive. */
export const CATEGORY_SIZE = 68;
/**
 * Also the fixed height of the tiles in LiveTvSection.
 */
export const LIVE_TILE_HEIGHT = 64;
export const FEED_SPACING = { paddingTop: space.sm, gap: space.xl } as const;

const NUMBER_OF_CATEGORIES = 6;
/**
 * Width over height: a banner 360 wide gets a height of 240.
 */
const BANNER_RATIO = 3 / 2;

/** The shape in which the feed usually begins. */
export function HomeLoader() {
  // The feed style fills the room it is given and cuts off the bones that reach below it.
  return (
    <Skeleton style={styles.feed}>
      <CategoryBones />
      <Bone aspectRatio={BANNER_RATIO} radius={0} style={styles.banner} />
      <View style={styles.liveTV}>
        <Bone aspectRatio={16 / 9} />
        <Bone height={48} radius={radius.md} />
        <View style={styles.tiles}>
          <Bone height={LIVE_TILE_HEIGHT} style={styles.tile} />
          <Bone height={LIVE_TILE_HEIGHT} style={styles.tile} />
        </View>
      </View>
      <Bone height={230} radius={0} />
    </Skeleton>
  );
}

export function HomeLoaderCartegory() {
  return (
    <Skeleton>
      <CategoryBones />
    </Skeleton>
  );
}

/**
 * Six circles of 68 take 408 before any gap, more than the width of a usual phone; the row cuts
 * off the rest.
 */
function CategoryBones() {
  return (
    <View style={styles.categories}>
      {Array.from({ length: NUMBER_OF_CATEGORIES }, (_, index) => (
        <View key={index} style={styles.category}>
          <Bone width={CATEGORY_SIZE} height={CATEGORY_SIZE} radius={radius.pill} />
          <View style={styles.name}>
            <Bone width={44} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The name box is one caption line high with a thinner bone centred in it, so a placeholder
 * matches a card whose name takes one line.
 */
const styles = StyleSheet.create({
  feed: { flex: 1, overflow: 'hidden', ...FEED_SPACING },
  categories: { flexDirection: 'row', gap: space.md, paddingLeft: space.lg, overflow: 'hidden' },
  category: { alignItems: 'center', gap: space.xs },
  name: { height: textStyle.caption.lineHeight, justifyContent: 'center' },
  // Room for the banner's dots.
  banner: { marginBottom: 18 },
  liveTV: { gap: space.md, marginHorizontal: space.lg },
  tiles: { flexDirection: 'row', gap: space.md },
  tile: { flex: 1 },
});
