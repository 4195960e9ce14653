import { Text } from '@/components/basics/Text';

/** A struck price. A screen reader can't tell that from a second price. */
export function FormerPrice({ price }: { price: string }) {
  return (
    <Text variant="caption" tone="secondary" struck aria-label={`Was ${price}`}>
      {price}
    </Text>
  );
}
