/*
 * Draws the switch between the fixed-price and the auction cart. It keeps no state: the parent
 * passes the tab on show and hears of a new choice through onChoose. Guests can't open the auction
 * tab, and disabled locks both.
 */
import { StyleSheet } from 'react-native';
import { SegmentedTab, SegmentedTabs } from '@/components/choices/SegmentedTabs';
import type { CartType } from '@/foundation/constants/kinds';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import { useAuth } from '@/state/signInFlag';

interface CartTabsProps {
  tab: CartType;
  auctionCount?: number;
  disabled: boolean;
  onChoose: (tab: CartType) => void;
}

export function CartTabs({ tab, auctionCount, disabled, onChoose }: CartTabsProps) {
  const texts = useLocalization().localize.fPCCart;
  const { isLoggedIn } = useAuth();
  // Ignores a press on the tab already on show, which would otherwise send the page back to the
  // top for nothing.
  const choose = (next: CartType) => next !== tab && onChoose(next);
  return (
    <SegmentedTabs style={styles.tabs}>
      <SegmentedTab
        title={texts.cart}
        selected={tab === 'fpc'}
        disabled={disabled}
        onPress={() => choose('fpc')}
      />
      <SegmentedTab
        title={texts.auctionCart}
        count={auctionCount}
        selected={tab === 'auction'}
        disabled={disabled || !isLoggedIn}
        onPress={() => choose('auction')}
      />
    </SegmentedTabs>
  );
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: space.lg, marginBottom: space.sm } });
