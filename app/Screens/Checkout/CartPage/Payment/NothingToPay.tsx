/*
 * Decides what stands on the payment page when there is no cart to order. A load shows a skeleton,
 * a failed load a retry, and an auction cart without chosen wins the way back to choosing them.
 * Otherwise an empty state appears, whose icon, text and buttons depend on whether a reason for
 * the emptiness is known and whether the shopper is logged in.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { ContinueShopping, EmptyState, FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { joinPresent } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { CART_OF_ACCOUNT, LogInForCart } from '../LogInForCart';
import type { Checkout } from './useCheckout';

interface NothingToPayProps {
  checkout: Checkout;
  /** An order of this visit got no clear response. */
  mayBeOrdered: boolean;
  guestEmail: string;
}

const ORDERED = 'Your cart is empty now, so your order has probably been placed.';
const EMPTIED = 'Your cart has been ordered or emptied elsewhere.';
const WINS_GONE =
  'Your wins have been paid for elsewhere, or the time to pay for them has run out.';

/** In place of the sections while there is no cart with lines. */
export function NothingToPay({ checkout, mayBeOrdered, guestEmail }: NothingToPayProps) {
  const { navigate } = useNavigate();
  const { isLogin, cartType } = checkout.state;
  const emptied = cartType === 'auction' ? WINS_GONE : EMPTIED;
  // An unclear order comes first, because it explains an empty cart better than a change made
  // elsewhere. With neither, the reason stays undefined and the cart counts as simply empty.
  const reason = mayBeOrdered ? ORDERED : checkout.wasEmptied ? emptied : undefined;
  // Stands above the early returns because hooks must run in the same order at each render. Until
  // the status is current, the reason is held back, since a load could still disprove it.
  useAnnouncement(checkout.status === 'current' ? reason : undefined);
  if (checkout.status === 'loading') return <SectionsSkeleton />;
  if (checkout.status === 'failed') return <FailedState onRetry={() => void checkout.load()} />;

  // The choice in the auction cart goes with the session that has ended, but the wins are still unpaid.
  if (isLogin && cartType === 'auction' && checkout.chosenWins.length === 0) {
    return (
      <EmptyState icon="gavel" title="Choose the wins to pay for">
        <Button title="Auction Cart" onPress={() => navigate('Cart', { screen: 'auction' })} />
      </EmptyState>
    );
  }

  // These two exclude each other, as one needs a reason and the other needs none. A guest with a
  // reason gets neither, so Continue Shopping is then the primary and sole button.
  const offersLogin = reason === undefined && !isLogin;
  const offersOrders = reason !== undefined && isLogin;
  const confirmation =
    mayBeOrdered && guestEmail ? `Its confirmation goes to ${guestEmail}.` : undefined;
  return (
    <EmptyState
      icon={reason ? 'receipt' : 'bag'}
      title="There is nothing to pay for"
      message={offersLogin ? CART_OF_ACCOUNT : joinPresent([reason, confirmation])}
    >
      {offersOrders && <Button title="My Orders" onPress={() => navigate('OrderHistory')} />}
      <ContinueShopping variant={offersOrders ? 'secondary' : 'primary'} />
      {offersLogin && <LogInForCart />}
    </EmptyState>
  );
}

function SectionsSkeleton() {
  return (
    <Skeleton style={styles.skeleton}>
      <Bone width="40%" style={styles.title} />
      <Bone height={220} />
      <Bone width="35%" style={styles.title} />
      <Bone height={180} />
      <Bone height={72} style={styles.title} />
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  skeleton: { gap: space.lg },
  title: { marginTop: space.sm },
});
