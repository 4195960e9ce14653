/*
 * Draws the bar below the fixed-price cart: the amount due with the checkout button, or a message
 * with a retry button when that amount can't be relied on. A retry goes to the parent through
 * onReload, and its outcome comes back as new props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { CartData, CartLine } from '@/foundation/records/cart';
import { space } from '@/foundation/theme/tokens';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { amountDueOf } from '../blocks/cartFacts';
import { TotalBar } from '../blocks/TotalBar';

interface CheckoutBarProps {
  cart: CartData<CartLine>;
  /** The amount is about to be replaced. */
  isOutdated: boolean;
  isChanging: boolean;
  isPaying: boolean;
  /** The checkout opens once what was typed has been applied. */
  isLeaving: boolean;
  /** The last reload has failed. */
  hasFailed: boolean;
  onPressDetails: () => void;
  onCheckOut: () => void;
  onReload: () => void;
}

export function CheckoutBar({
  cart,
  isOutdated,
  isChanging,
  isPaying,
  isLeaving,
  hasFailed,
  onPressDetails,
  onCheckOut,
  onReload,
}: CheckoutBarProps) {
  const texts = useLocalization().localize.fPCCart;
  // Kept here and not reset, because the failed view is gone by the time the checkout button
  // returns. Only after a retry does that button take the screen reader's focus.
  const [wasRetried, setWasRetried] = useState(false);

  function retry() {
    setWasRetried(true);
    onReload();
  }

  // An empty amount ends here even after a successful reload, since there would be no total to
  // check out with.
  if (hasFailed || amountDueOf(cart) === '') {
    return (
      <View style={styles.failed}>
        <Text tone="secondary" style={styles.words}>
          {hasFailed ? "We couldn't update your cart." : "We couldn't get your total."}
        </Text>
        <RetryButton variant="secondary" busy={isChanging} onPress={retry} />
      </View>
    );
  }
  // While isLeaving is set, isChanging doesn't disable the button; it shows as busy instead.
  return (
    <TotalBar
      amount={amountDueOf(cart)}
      detail={texts.viewDetails}
      isOutdated={isOutdated}
      onPressDetail={onPressDetails}
    >
      <Button
        ref={wasRetried ? takeScreenReaderFocus : undefined}
        title={texts.secureCheckout}
        icon="lock"
        disabled={(isChanging && !isLeaving) || isPaying}
        busy={isLeaving}
        onPress={onCheckOut}
      />
    </TotalBar>
  );
}

const styles = StyleSheet.create({
  failed: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  words: { flex: 1 },
});
