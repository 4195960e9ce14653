/*
 * Draws the order summary of a cart: the item count, the rows of amounts, the total and, for a
 * cart with instalments, what is due today. The figures come from the helpers in `cartFacts`, so
 * missing fields are dealt with there. The last two lines are exported and take just a cart, so
 * they can also be drawn outside the card.
 */
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import type { IconName } from '@/components/basics/iconPaths';
import { AmountRows, TotalRow } from '@/components/content/amountRows';
import { Block, type BlockProps } from '@/components/content/Block';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import type { CartData } from '@/foundation/records/cart';
import { itemCountOf, summaryRowsOf, todaysPaymentOf, totalOf } from './cartFacts';

interface CartProps {
  cart: CartData;
}

/** A `ref` is that of its title. */
export function CartSummaryWidget({ cart, ref }: CartProps & Pick<BlockProps, 'ref'>) {
  const texts = useLocalization().localize.fPCCart;
  return (
    <Block ref={ref} title={texts.orderSummary} aside={itemCountOf(cart)}>
      <Card>
        <AmountRows rows={summaryRowsOf(cart.orderSummaryFormatted)} />
        <Divider />
        <TotalLine cart={cart} />
        <TodaysPayment cart={cart} />
      </Card>
    </Block>
  );
}

export function TotalLine({ cart, icon }: CartProps & { icon?: IconName }) {
  const texts = useLocalization().localize.fPCCart;
  // No savings amount gives an empty value, which leaves out the note as well, so the label never
  // stands alone.
  const savings = showAmount(cart.totalSavingPrice?.formattedValue);
  return (
    <TotalRow
      label="Total"
      icon={icon}
      amount={totalOf(cart)}
      note={savings && `${texts.estSavings}: ${savings}`}
      noteTone="success"
    />
  );
}

/** Draws nothing for a cart without instalments. */
export function TodaysPayment({ cart }: CartProps) {
  const texts = useLocalization().localize.fPCCart;
  // A payment exists only if some line has `isSvEntry` set to true. Such a cart can show a total
  // of $99.00 with $24.99 due today.
  const payment = todaysPaymentOf(cart);
  if (!payment) return null;
  return (
    <TotalRow
      label={texts.todaysPayment}
      amount={payment.amount}
      note={payment.note}
      tone="success"
    />
  );
}
