import { Card } from '@/components/basics/Card';
import { AmountRows } from '@/components/content/amountRows';
import { Block } from '@/components/content/Block';
import { showAmount } from '@/foundation/money';
import type { AnyCartLine } from '@/foundation/records/cart';
import type { Amount } from '@/foundation/records/common';
import { countOf, asText } from '@/foundation/text';

function rowOf(line: AnyCartLine) {
  const { product, quantity } = line;
  const units = Number(quantity) > 1 ? `${quantity} × ` : '';
  const total: { value?: Amount; formattedValue?: string } = line.totalPrice ?? {};
  return {
    label: units + asText(product?.name),
    amount: showAmount(total.formattedValue ?? total.value),
  };
}

/** What the order pays for. */
export function OrderLines({ lines }: { lines: AnyCartLine[] }) {
  return (
    <Block title="Items" aside={countOf(lines.length, 'Item')}>
      <Card>
        <AmountRows rows={lines.map(rowOf)} />
      </Card>
    </Block>
  );
}
