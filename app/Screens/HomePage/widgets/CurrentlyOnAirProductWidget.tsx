/*
 * Shows the product that is on air as a card with pictures, prices, option pickers and buy
 * buttons. One call of useOnAir supplies the state, which is handed down to the parts; kept here
 * are just the main picture and whether the thumbnails are expanded. Without a selection NoItem
 * replaces the card, while the fast buy sheets stay mounted in both cases.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Picture } from '@/components/media/Picture';
import { FastBuySheets } from '@/features/fastBuy/FastBuySheets';
import { BuyButtons, Fading, LivePrices, NoItem, OnAirPickers } from '@/features/onAir/onAirParts';
import { CARD_PICTURE_SIZE } from '@/features/onAir/OnAirSkeleton';
import { useOnAir, type Selection } from '@/features/onAir/useOnAir';
import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { APPFirebaseEventNameKeys as Events } from '@/foundation/constants/analyticsNames';
import { color, radius, space } from '@/foundation/theme/tokens';

/**
 * The keys are the button names that BuyButtons passes to onPress, so they have to stay the same
 * as those.
 */
const TAP_EVENTS = { addToCart: Events.AddToCartButtonTapped, fastBuy: Events.fastBuyButtonTapped };

const FIRST_THUMBNAILS = 3;
const THUMBNAIL_SIZE = 38;

export function CurrentlyOnAirProductWidget() {
  const onAir = useOnAir('HOME');
  const { selection } = onAir;
  // A selection can still be there while loading. The card then stays on screen, and the flag
  // tells the fading and the prices that what they show is old.
  const isStale = onAir.phase === 'loading';

  return (
    <>
      {selection ? (
        <View style={styles.card}>
          <Fading isStale={isStale} style={styles.item}>
            <Summary key={selection.shown.id} selection={selection} isStale={isStale} />
            <OnAirPickers selection={selection} />
          </Fading>
          <BuyButtons onAir={onAir} onPress={(button) => logCustomEvent(TAP_EVENTS[button])} />
        </View>
      ) : (
        <NoItem onAir={onAir} />
      )}
      <FastBuySheets {...onAir.fastBuy} />
    </>
  );
}

function Summary({ selection, isStale }: { selection: Selection; isStale: boolean }) {
  const { pictures } = selection.shown;
  // An index into the pictures. The parent keys this component by the shown id, so another product
  // starts at its first picture with the strip collapsed. Without that key, an index of 4 could
  // point past the end of a shorter list.
  const [main, setMain] = useState(0);
  return (
    <View style={styles.summary}>
      <Picture uri={pictures[main]} width={CARD_PICTURE_SIZE} radius={radius.lg} />
      <View style={styles.facts}>
        <Text variant="bodyStrong" numberOfLines={2}>
          {selection.name}
        </Text>
        <LivePrices selection={selection} isStale={isStale} form="card" />
        {pictures.length > 1 && <Thumbnails pictures={pictures} main={main} onPress={setMain} />}
      </View>
    </View>
  );
}

interface ThumbnailsProps {
  pictures: string[];
  /**
   * Counts within the full list. It fits the shortened strip as well, because that is cut from the
   * start and keeps the positions.
   */
  main: number;
  onPress: (index: number) => void;
}

function Thumbnails({ pictures, main, onPress }: ThumbnailsProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  const shown = isExpanded ? pictures : pictures.slice(0, FIRST_THUMBNAILS);
  // With six pictures three are shown and this is 3, so the last tile reads "+3". Once expanded,
  // or with three pictures or fewer, it is 0 and that tile is left out.
  const more = pictures.length - shown.length;

  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.thumbnails}
    >
      {shown.map((uri, index) => (
        <Touchable
          key={index}
          label={`Show picture ${index + 1}`}
          style={[styles.thumbnail, index === main && styles.main]}
          onPress={() => onPress(index)}
        >
          <Picture uri={uri} small />
        </Touchable>
      ))}
      {more > 0 && (
        <Touchable
          label="Show all pictures"
          style={[styles.thumbnail, styles.more]}
          onPress={() => setIsExpanded(true)}
        >
          <Text variant="captionStrong" align="center">{`+${more}`}</Text>
        </Touchable>
      )}
    </ScrollView>
  );
}

/**
 * Each thumbnail has a transparent border, so marking the main one changes a colour and moves
 * nothing. The facts are at least as high as the picture, and the automatic top margin pushes the
 * strip to their lower edge.
 */
const styles = StyleSheet.create({
  card: { gap: space.md, marginHorizontal: space.lg },
  item: { gap: space.md },
  summary: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md },
  facts: { flex: 1, minHeight: CARD_PICTURE_SIZE, gap: space.xs },
  strip: { flexGrow: 0, marginTop: 'auto' },
  thumbnails: { gap: 6 },
  thumbnail: {
    width: THUMBNAIL_SIZE,
    height: THUMBNAIL_SIZE,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.md,
  },
  main: { borderColor: color.secondary },
  more: { justifyContent: 'center', backgroundColor: color.fill },
});
