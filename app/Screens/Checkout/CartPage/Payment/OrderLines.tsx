/*
 * Lists the lines of a cart as rows of label and amount, with the item count beside the title.
 */
import { Card } from '@/components/basics/Card';
import { AmountRows } from '@/components/content/amountRows';
import { Block } from '@/components/content/Block';
import { showAmount } from '@/foundation/money';
import type { AnyCartLine, CartData } from '@/foundation/records/cart';
import type { Amount } from '@/foundation/records/common';
import { asText } from '@/foundation/text';
import { itemCountOf, linesOf } from '../blocks/cartFacts';

function rowOf(line: AnyCartLine) {
  const { product, quantity } = line;
  // A quantity of 2 gives "2 × " before the name. One gets no prefix, nor does a missing quantity,
  // since NaN > 1 is false.
  const units = Number(quantity) > 1 ? `${quantity} × ` : '';
  // The empty object lets a line without a total still give a row; the formatted value is
  // preferred to the plain one.
  const total: { value?: Amount; formattedValue?: string } = line.totalPrice ?? {};
  return {
    label: units + asText(product?.name),
    amount: showAmount(total.formattedValue ?? total.value),
  };
}

/** What the order pays for. */
export function OrderLines({ cart }: { cart: CartData }) {
  return (
    <Block title="Items" aside={itemCountOf(cart)}>
      <Card>
        <AmountRows rows={linesOf(cart).map(rowOf)} />
      </Card>
    </Block>
  );
}
