import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Touchable } from '@/components/basics/Touchable';
import { AmountRows } from '@/components/content/amountRows';
import type { CartData } from '@/foundation/records/cart';
import { space } from '@/foundation/theme/tokens';
import { summaryRowsOf } from '../blocks/cartFacts';
import { TodaysPayment, TotalLine } from '../blocks/CartSummaryWidget';

interface TotalsProps {
  cart: CartData;
  expanded: boolean;
  onToggle: () => void;
}

/** The fixed-price total, which opens to its breakdown. */
export function Totals({ cart, expanded, onToggle }: TotalsProps) {
  return (
    <Card>
      <Touchable aria-expanded={expanded} hitSlop={space.lg} onPress={onToggle}>
        <TotalLine cart={cart} icon={expanded ? 'chevronUp' : 'chevronDown'} />
      </Touchable>
      {expanded && (
        <>
          <Divider />
          <AmountRows rows={summaryRowsOf(cart.orderSummaryFormatted)} />
        </>
      )}
      <TodaysPayment cart={cart} />
    </Card>
  );
}
