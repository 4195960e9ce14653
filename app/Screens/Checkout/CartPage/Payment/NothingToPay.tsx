import { StyleSheet } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { ContinueShopping, EmptyState, FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import type { Checkout } from './useCheckout';

interface NothingToPayProps {
  checkout: Checkout;
  /** An order of this visit got no clear response. */
  mayBeOrdered: boolean;
  guestEmail: string;
}

const ORDERED = 'Your cart is empty now, so your order has probably been placed.';

/** In place of the sections while there is no cart with lines. */
export function NothingToPay({ checkout, mayBeOrdered, guestEmail }: NothingToPayProps) {
  const { navigate } = useNavigate();
  useAnnouncement(checkout.status === 'current' && mayBeOrdered ? ORDERED : undefined);
  if (checkout.status === 'loading') return <SectionsSkeleton />;
  if (checkout.status === 'failed') return <FailedState onRetry={() => void checkout.load()} />;

  const offersOrders = mayBeOrdered && checkout.state.isLogin;
  const confirmation = guestEmail && ` Its confirmation goes to ${guestEmail}.`;
  return (
    <EmptyState
      icon={mayBeOrdered ? 'receipt' : 'bag'}
      title="There is nothing to pay for"
      message={mayBeOrdered ? `${ORDERED}${confirmation}` : null}
    >
      {offersOrders && <Button title="My Orders" onPress={() => navigate('OrderHistory')} />}
      <ContinueShopping variant={offersOrders ? 'secondary' : 'primary'} />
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
