/*
 * Shows the auction side of the cart in two pieces that take the same AuctionCart: the list of
 * lines with their ticks, and the bar with the total and the checkout button. Neither keeps state;
 * `ticked` feeds both the count above the list and the amount in the bar, and presses go back
 * through the handlers in the props.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { List } from '@/components/content/List';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { countOf } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { TotalBar } from '../blocks/TotalBar';
import { AuctionCartProceedProductCard } from './AuctionCartProceedProductCard';
import { totalCentsOf } from './cartEvents';
import { LinesSkeleton } from './LineFrame';
import type { AuctionCart } from './useAuctionCart';

/**
 * While `isLeaving` is set, Select All and the tick of each card are disabled, so that the
 * selection cannot change under a checkout that has begun. A line without an auctionId is keyed by
 * its position.
 */
export function AuctionTab({ lines, ticked, isLeaving, ...cart }: AuctionCart) {
  const texts = useLocalization().localize.auctionCart;
  const { navigate } = useNavigate();

  // This has to come before the check for lines: after a failed first load there are none, and the
  // skeleton would hide the retry. An empty array, unlike undefined, means that the cart was read
  // and holds no wins.
  if (cart.hasFailed) return <FailedState onRetry={cart.load} />;
  if (!lines) return <LinesSkeleton />;
  if (lines.length === 0) {
    return (
      <EmptyState icon="gavel" title="You haven't won any auctions">
        <Button title="Bid Now" onPress={() => navigate('HomeAuctions')} />
      </EmptyState>
    );
  }

  return (
    <>
      <View style={styles.head}>
        <Text variant="bodyStrong">{`${ticked.length} selected`}</Text>
        <Touchable
          role="checkbox"
          aria-checked={cart.areAllTicked}
          disabled={isLeaving}
          hitSlop={space.md}
          style={styles.selectAll}
          onPress={cart.toggleAll}
        >
          <Text tone="secondary">{texts.selectAll}</Text>
          <ChoiceMark kind="checkbox" checked={cart.areAllTicked} />
        </Touchable>
      </View>
      <List>
        {lines.map((line, index) => (
          <AuctionCartProceedProductCard
            key={line.auctionId ?? index}
            line={line}
            isActive={cart.isTicked(line)}
            disabled={isLeaving}
            onPressProduct={cart.openAuction}
            onPressSelectProduct={cart.toggle}
          />
        ))}
      </List>
    </>
  );
}

/**
 * The total is counted in cents and divided for display, so 4200 becomes 42. The button needs at
 * least one ticked line and a cart that is not outdated. With nothing ticked the count cannot be
 * pressed either.
 */
export function AuctionCheckoutBar({
  ticked,
  isOutdated,
  isLeaving,
  checkOut,
  onPressCount,
}: AuctionCart & { onPressCount: () => void }) {
  const texts = useLocalization().localize.fPCCart;
  return (
    <TotalBar
      amount={showAmount(totalCentsOf(ticked) / 100)}
      detail={countOf(ticked.length, 'Item')}
      isOutdated={isOutdated}
      onPressDetail={ticked.length > 0 ? onPressCount : undefined}
    >
      <Button
        title={texts.secureCheckout}
        icon="lock"
        disabled={isOutdated || ticked.length === 0}
        busy={isLeaving}
        onPress={checkOut}
      />
    </TotalBar>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  selectAll: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
