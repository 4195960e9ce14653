/*
 * Draws one slot of the guide: a dot and a line on the left, a card with show, host and pictures
 * on the right. `isCurrent` recolours the dot and the card and swaps the shopping link for the
 * button to the live show. Both buttons call the same `onPress`, so the caller has to choose a
 * target that fits the flag.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Picture } from '@/components/media/Picture';
import { ColorCode } from '@/foundation/theme/colorCode';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { ShowSlot } from './schedule';

interface ShowRowProps {
  slot: ShowSlot;
  isCurrent: boolean;
  /**
   * Leaves out the line below the dot, so that the timeline ends at the last show.
   */
  isLast: boolean;
  onPress: () => void;
}

/**
 * The timeline column stretches to the height of the card beside it, which lets the connector fill
 * what is left under the dot. Picture addresses are the keys, so they must differ within a slot.
 */
export function ShowRow({ slot, isCurrent, isLast, onPress }: ShowRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.timeline}>
        <View style={[styles.dot, isCurrent && styles.currentDot]} />
        {!isLast && <View style={styles.connector} />}
      </View>
      <View style={styles.show}>
        <Text variant="bodyStrong">{slot.time}</Text>
        <View style={[styles.card, isCurrent && styles.currentCard]}>
          <View style={styles.line}>
            <Text variant="bodyStrong" style={styles.fill}>
              {slot.name}
            </Text>
            {isCurrent ? (
              <Button
                title="Watch Live"
                variant="quiet"
                size="small"
                icon="live"
                onPress={onPress}
              />
            ) : (
              <Button
                title="Shop Items"
                variant="link"
                size="small"
                iconEnd="chevronRight"
                onPress={onPress}
              />
            )}
          </View>
          <View style={styles.line}>
            <View style={styles.fill}>
              <Text variant="caption" tone="secondary">
                Hosted By:
              </Text>
              <Text>{slot.hostName}</Text>
            </View>
            {slot.thumbImage.map((uri) => (
              <Picture key={uri} uri={uri} width={32} radius={radius.pill} style={styles.thumb} />
            ))}
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * The card has its wide left border in each state, at first in the colour of the card itself, so
 * becoming current changes colours and not the layout. The negative margin makes the pictures
 * overlap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.md },
  timeline: { alignItems: 'center', gap: 6, paddingTop: 6 },
  dot: { width: 8, height: 8, borderRadius: radius.pill, backgroundColor: ColorCode.dotTime },
  currentDot: { backgroundColor: color.ink },
  connector: { flex: 1, width: 1, backgroundColor: color.lineStrong },
  show: { flex: 1, gap: space.sm, paddingBottom: space.lg },
  card: {
    gap: space.md,
    padding: space.md,
    borderLeftWidth: 5,
    borderLeftColor: color.surface,
    borderRadius: radius.lg,
    backgroundColor: color.surface,
  },
  currentCard: {
    borderLeftColor: ColorCode.sidetimeLineindicator,
    backgroundColor: color.accentTint,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  thumb: { marginLeft: -5, borderWidth: 1, borderColor: color.surface },
});
