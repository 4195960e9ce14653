/*
 * Draws the fixed-price tab as a failure, a skeleton, an empty cart or the full cart. Its data and
 * handlers come from the page in one object and are passed on to the cards, the option blocks and
 * the saved items. Removing takes two steps: a card asks, which opens the sheet for that line, and
 * the choice made there ends in removeLine. While isPaying is set, the controls for the cart's
 * contents are disabled.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type TextInstance, type ViewInstance } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { ContinueShopping, EmptyState, FailedState } from '@/components/content/EmptyState';
import { List } from '@/components/content/List';
import { Sheet } from '@/components/overlays/Sheet';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import { color, radius, space } from '@/foundation/theme/tokens';
import { useAuth } from '@/state/signInFlag';
import { hasStavioLine, isSoldOut, linesOf } from '../blocks/cartFacts';
import { CartShippingMethodWidget } from '../blocks/CartShippingMethodWidget';
import { CartSummaryWidget } from '../blocks/CartSummaryWidget';
import { PromoCodeBlock } from '../blocks/PromoCodeBlock';
import { StoreCreditBlock } from '../blocks/StoreCreditBlock';
import { CART_OF_ACCOUNT, LogInForCart } from '../LogInForCart';
import { ExpressPayPal } from './ExpressPayPal';
import { FPCCartProductCard } from './FPCCartProductCard';
import { LinesSkeleton } from './LineFrame';
import { RemoveFPCCartProductWidget } from './RemoveFPCCartProductWidget';
import { SavedForLaterStrip } from './SavedForLaterStrip';
import type { FixedPriceCart } from './useFixedPriceCart';

interface FixedPriceTabProps extends FixedPriceCart {
  /** Nothing can be changed while the total is being approved. */
  isPaying: boolean;
  onPayPal: () => void;
  /**
   * Wraps the sections of a filled cart. The page takes this ref and soldOutLine from the same
   * useScrollToView call, so they belong together.
   */
  content: Ref<ViewInstance>;
  /** The first one, which keeps the shopper from the checkout. */
  soldOutLine: Ref<ViewInstance>;
  summaryTitle: Ref<TextInstance>;
}

export function FixedPriceTab({
  isPaying,
  onPayPal,
  content,
  soldOutLine,
  summaryTitle,
  ...page
}: FixedPriceTabProps) {
  const texts = useLocalization().localize.fPCCart;
  const { isLoggedIn } = useAuth();
  const { cart, options, removeSheet, removeLine, saved } = page;
  // Read before the check for a missing cart, since the hooks below must run on every render,
  // ahead of the early returns.
  const lines = linesOf(cart);
  // Apart, because the saved items are loaded again a moment after the cart has changed.
  useSpokenChanges(cart && `In your cart: ${lines.length}.`);
  // Stays undefined until the list has loaded, so no count is announced before it is known.
  useSpokenChanges(saved.list.isLoaded ? `Saved for later: ${saved.list.total}.` : undefined);
  // With sold-out lines at 1 and 3 this is 1, and only that card gets the ref. Without any it is
  // -1, which matches no index, so the ref stays unattached.
  const firstSoldOut = lines.findIndex(({ product }) => isSoldOut(product));

  // The order matters. A failure comes first, or a cart that couldn't be loaded would show the
  // skeleton with no way to retry. An empty but outdated cart still shows the skeleton, because
  // its lines may be about to change. Only an empty cart that is up to date is called empty. A
  // failure with lines on show passes by here: the lines stay, and just the PayPal button is left
  // out.
  if (!cart || lines.length === 0) {
    if (page.hasFailed) return <FailedState onRetry={page.load} />;
    if (!cart || page.isOutdated) return <LinesSkeleton />;
    return (
      <>
        <EmptyState
          icon="bag"
          title="Your cart is empty"
          message={isLoggedIn ? undefined : CART_OF_ACCOUNT}
        >
          <ContinueShopping />
          {!isLoggedIn && <LogInForCart />}
        </EmptyState>
        <SavedForLaterStrip saved={saved} disabled={isPaying} />
      </>
    );
  }

  // On Android a plain wrapper may be flattened away, and collapsable={false} keeps a native view
  // behind the content ref. Lines without an entryId fall back to their index as key. The sheet
  // draws its content only while it has a subject, so the widget inside can rely on a line.
  return (
    <View ref={content} collapsable={false} style={styles.sections}>
      <View style={styles.lines}>
        <SavingBanner saving={showAmount(cart.totalSavingPrice?.formattedValue)} />
        <List>
          {lines.map((line, index) => (
            <FPCCartProductCard
              key={line.entryId || index}
              ref={index === firstSoldOut ? soldOutLine : undefined}
              line={line}
              place={index}
              busy={page.isBusy(line)}
              disabled={isPaying}
              onPressProduct={page.openProduct}
              wanted={page.steps.wantedOf(line)}
              onPressProductQuantity={page.steps.setQuantity}
              onPressPriceMode={page.steps.setPriceMode}
              onPressProductRemove={page.askToRemove}
            />
          ))}
        </List>
      </View>
      <SavedForLaterStrip saved={saved} disabled={isPaying} />
      <CartShippingMethodWidget {...options.shipping} disabled={isPaying} />
      <PromoCodeBlock {...options.promoCode} disabled={isPaying} />
      {isLoggedIn && !hasStavioLine(cart) && (
        <StoreCreditBlock {...options.storeCredit} disabled={isPaying} />
      )}
      <CartSummaryWidget ref={summaryTitle} cart={cart} />
      {!page.hasFailed && (
        <ExpressPayPal
          cart={cart}
          isOutdated={page.isOutdated}
          isPaying={isPaying}
          onPress={onPayPal}
        />
      )}

      <Sheet label={texts.removeFromCart} open={removeSheet.isOpen} onClose={removeSheet.close}>
        {removeSheet.subject && (
          <RemoveFPCCartProductWidget
            line={removeSheet.subject}
            onPressRemove={removeLine}
            onPressSaveForLater={(line) => removeLine(line, 'savedForLater')}
            onPressAddToWishlist={(line) => removeLine(line, 'wishlist')}
          />
        )}
      </Sheet>
    </View>
  );
}

/**
 * Takes the amount already formatted. An empty string means there is no saving to show, and the
 * banner is left out.
 */
function SavingBanner({ saving }: { saving: string }) {
  if (saving === '') return null;
  return (
    <View style={styles.banner}>
      <Icon name="tag" size={18} tone="success" />
      <Text style={styles.bannerText}>
        You are saving <Text variant="bodyStrong">{saving}</Text> on this order!
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: space.xl, marginTop: -space.sm },
  lines: { gap: space.lg },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: color.successTint,
  },
  bannerText: { flex: 1 },
});
