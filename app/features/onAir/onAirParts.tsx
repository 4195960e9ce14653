/* What the Live TV page and the home card draw alike. */

import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { RetryButton } from '@/components/buttons/RetryButton';
import { Tag } from '@/components/content/Tag';
import { BuyButtonPair } from '@/features/product/BuyButtonPair';
import { FormerPrice } from '@/features/product/FormerPrice';
import { InstalmentLine } from '@/features/product/PriceLines';
import { priceText } from '@/features/product/productFacts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { glide } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';
import { choicesOf, optionsOf } from './onAirItem';
import { OnAirSkeleton } from './OnAirSkeleton';
import { OptionPickers } from './OptionPickers';
import { NOTHING_ON_AIR, type OnAir, type Selection } from './useOnAir';

/** An item whose record is out of date fades and takes no touches, but keeps its place. */
export function Fading({ isStale, style, children }: { isStale: boolean } & ViewProps) {
  return (
    <Animated.View
      aria-busy={isStale}
      style={[style, isStale ? styles.stale : styles.current, glide('opacity')]}
    >
      {children}
    </Animated.View>
  );
}

interface LivePricesProps {
  selection: Selection;
  isStale: boolean;
  /** The page names the retail value above the price; the card strikes it through beside it. */
  form: 'page' | 'card';
}

export function LivePrices({ selection: { quote, stock }, isStale, form }: LivePricesProps) {
  const { estRetValue } = useLocalization().localize.fPCProductDetail;
  const price = priceText(quote.price);
  const startPrice = priceText(quote.startPrice);

  return (
    <View aria-hidden={isStale} style={[styles.lines, isStale && styles.unseen]}>
      {form === 'page' && startPrice !== undefined && (
        <Text variant="caption" tone="secondary">
          {estRetValue + startPrice.slice(1)}
        </Text>
      )}
      <View style={styles.prices}>
        {price !== undefined && (
          <Text
            variant={form === 'page' ? 'headline' : 'price'}
            tone={form === 'page' ? 'ink' : 'danger'}
            tabular
          >
            {price}
          </Text>
        )}
        {form === 'card' && startPrice !== undefined && <FormerPrice price={startPrice} />}
      </View>
      <InstalmentLine stavio={quote.stavio} variant={form === 'page' ? 'body' : 'caption'} />
      {stock <= 0 && <Tag title="Sold out" look="danger" style={styles.soldOut} />}
    </View>
  );
}

export function OnAirPickers({ selection }: { selection: Selection }) {
  const { itemId, item, picks, pick } = selection;
  if (item.skus.length === 1) return null;
  return (
    <OptionPickers
      // An open sheet must not turn into that of the next item.
      key={itemId}
      options={optionsOf(item)}
      choices={item.isTwoLevel ? choicesOf(item, picks.option) : undefined}
      picks={picks}
      onPick={pick}
    />
  );
}

interface BuyButtonsProps {
  onAir: OnAir;
  /** Runs before the purchase does. */
  onPress: (button: 'addToCart' | 'fastBuy') => void;
}

export function BuyButtons({ onAir, onPress }: BuyButtonsProps) {
  function addToCart() {
    onPress('addToCart');
    void onAir.addToCart();
  }

  function buyAtOnce() {
    onPress('fastBuy');
    onAir.buyAtOnce();
  }

  const { selection } = onAir;
  return (
    <View testID="on-air-buttons">
      <BuyButtonPair
        actsOn={{
          id: selection?.pickedId,
          item: selection?.itemId,
          name: selection?.name,
          price: selection?.quote.price,
        }}
        itemName={selection?.name}
        addToCart={{
          disabled: !onAir.canBuy,
          // After the phone has slept, the price may be an old one. Fast Buy checks it by itself.
          busy: onAir.isAdding || onAir.isReloading,
          onPress: addToCart,
        }}
        fastBuy={{ disabled: !onAir.canBuy || onAir.isAdding, onPress: buyAtOnce }}
      />
    </View>
  );
}

/** In place of the item: what is loading, a failure, or the word that nothing is on air. */
export function NoItem({ onAir }: { onAir: OnAir }) {
  if (onAir.phase === 'loading') return <OnAirSkeleton />;
  const hasFailed = onAir.phase === 'failed';
  return (
    <View style={styles.notice}>
      <Icon name={hasFailed ? 'offline' : 'tv'} tone="accent" size={28} strokeWidth={1.4} />
      <Text align="center">{hasFailed ? "We couldn't load what is on air." : NOTHING_ON_AIR}</Text>
      {hasFailed && (
        <RetryButton
          variant="quiet"
          size="small"
          icon="refresh"
          onPress={() => void onAir.reload()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  current: { opacity: 1 },
  stale: { opacity: 0.4, pointerEvents: 'none' },
  unseen: { opacity: 0 },
  lines: { gap: space.xxs },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
  soldOut: { marginTop: space.xs },
  notice: {
    alignItems: 'center',
    gap: space.md,
    marginHorizontal: space.lg,
    padding: space.xl,
    borderRadius: radius.lg,
    backgroundColor: color.accentTint,
  },
});
