import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Touchable } from '@/components/basics/Touchable';
import { AmountRows } from '@/components/content/amountRows';
import type { CartData } from '@/foundation/records/cart';
import { space } from '@/foundation/theme/tokens';
import { summaryRowsOf } from '../blocks/cartFacts';
import { TodaysPayment, TotalLine } from '../blocks/CartSummaryWidget';

interface TotalsProps {
  /** Its total, for `leadTo`. */
  ref: Ref<ViewInstance>;
  cart: CartData;
  expanded: boolean;
  onToggle: () => void;
}

/** The fixed-price total, which opens to its breakdown. */
export function Totals({ ref, cart, expanded, onToggle }: TotalsProps) {
  return (
    <Card>
      <Touchable ref={ref} aria-expanded={expanded} hitSlop={space.lg} onPress={onToggle}>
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
