/*
 * Lays out a cart line as a picture with its details beside it, and draws the skeleton shown until
 * the lines are there. Both use the same picture width, row and details styles, so the
 * placeholders take the shape of the real lines.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { ItemGroup } from '@/components/basics/ItemGroup';
import { Touchable } from '@/components/basics/Touchable';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { Picture } from '@/components/media/Picture';
import { color, radius, space } from '@/foundation/theme/tokens';

/**
 * Also the height of the skeleton's picture, so a change here affects both.
 */
const PICTURE = 104;

interface LineFrameProps {
  ref?: Ref<ViewInstance>;
  /**
   * Names the group as a whole; it isn't drawn here, so the children have to show it themselves.
   */
  name?: string;
  picture?: string;
  onPressPicture: () => void;
  /** Under picture and details, at full width. */
  foot?: ReactNode;
  children: ReactNode;
}

/** A line of either cart: its picture beside its details, over a hairline. */
export function LineFrame({ ref, name, picture, onPressPicture, foot, children }: LineFrameProps) {
  return (
    <ItemGroup ref={ref} name={name} style={styles.line}>
      <View style={styles.row}>
        {/* The name beside it leads to the same page. */}
        <Touchable aria-hidden tabIndex={-1} feedback="sink" onPress={() => onPressPicture()}>
          <Picture uri={picture} width={PICTURE} fit="contain" radius={radius.lg} />
        </Touchable>
        <View style={styles.details}>{children}</View>
      </View>
      {foot}
    </ItemGroup>
  );
}

export function LinesSkeleton() {
  return (
    <Skeleton style={styles.skeleton}>
      {[1, 2, 3].map((line) => (
        <View key={line} style={styles.row}>
          <Bone width={PICTURE} height={PICTURE} />
          <View style={[styles.details, styles.bones]}>
            <Bone width="90%" />
            <Bone width="60%" />
            <Bone width="30%" />
          </View>
        </View>
      ))}
    </Skeleton>
  );
}

/**
 * The details need at least 148 beside the picture's 104. Where a row is narrower than 252 plus
 * the gap, they wrap below the picture instead of being squeezed.
 */
const styles = StyleSheet.create({
  line: {
    gap: space.md,
    paddingBottom: space.lg,
    borderBottomWidth: 1,
    borderBottomColor: color.line,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.md },
  details: { flex: 1, minWidth: 148, gap: space.xs },
  skeleton: { gap: space.xl },
  bones: { gap: space.md, paddingTop: space.sm },
});
