/*
 * Shows the head of the product page: number, name, rating, share button and prices, all from the
 * `ShownProduct` it is given. It has no state of its own. When the record's generic name differs
 * from its name, the block of names gets a minimum height, so that what follows keeps its place as
 * the title grows.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import Animated from 'react-native-reanimated';
import { IconButton } from '@/components/basics/IconButton';
import { PageTitle } from '@/components/basics/PageTitle';
import { Text } from '@/components/basics/Text';
import { PriceLines } from '@/features/product/PriceLines';
import { glide } from '@/foundation/theme/motion';
import { space, textStyle } from '@/foundation/theme/tokens';
import { shareLink } from '@/platform/share';
import { isChanging, titleOf, type ShownProduct } from '../model/currentProduct';

interface BaseDetailsProps {
  shown: ShownProduct;
  /** The stars and the count of reviews, under the name. */
  rating?: ReactNode;
  /**
   * Lands on the outermost view, so a parent can measure the whole block.
   */
  ref?: Ref<ViewInstance>;
}

export function BaseDetails({ shown, rating, ref }: BaseDetailsProps) {
  const { record } = shown;
  // A picked size makes the name longer, which must not push the sizes away from the finger.
  const isNameChanging = Boolean(record.genericName) && record.genericName !== record.name;

  // Without a link or a name a press does nothing, though the button is still shown.
  function share() {
    if (record.link && record.name) void shareLink({ title: record.name, url: record.link });
  }

  // `collapsable={false}` keeps React Native from flattening this view away on Android, which
  // would leave `ref` without a native view to measure. During a change the prices fade to 0.35
  // and stay in place, so the layout holds.
  return (
    <View ref={ref} collapsable={false} style={styles.details}>
      <View style={styles.nameRow}>
        <View style={[styles.names, isNameChanging && styles.longestNames]}>
          <Text variant="overline" tone="secondary">
            {record.sku}
          </Text>
          <PageTitle variant="subtitle">{titleOf(shown)}</PageTitle>
          {rating}
        </View>
        <IconButton icon="share" label="Share" disc="fill" style={styles.share} onPress={share} />
      </View>
      <Animated.View style={[{ opacity: isChanging(shown) ? 0.35 : 1 }, glide('opacity')]}>
        <PriceLines product={record} form="page" />
      </Animated.View>
    </View>
  );
}

/**
 * `longestNames` adds up the number, a title of two lines, one caption line for the rating and the
 * two gaps between them. It must follow the text variants used above. As a minimum, it lets a
 * longer title grow further.
 */
const styles = StyleSheet.create({
  details: { gap: space.sm, marginHorizontal: space.lg },
  nameRow: { flexDirection: 'row', gap: space.sm },
  names: { flex: 1, gap: space.xxs },
  longestNames: {
    minHeight:
      textStyle.overline.lineHeight +
      2 * textStyle.subtitle.lineHeight +
      textStyle.caption.lineHeight +
      2 * space.xxs,
  },
  share: { marginRight: -space.xs, marginTop: space.sm },
});
