import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { OrderFilterOption } from '@/foundation/records/orders';
import { getCountFilterValue, setCountFilterValue } from '@/foundation/storage/accessors';

const CATEGORY = 'Order Date';

interface OrderFilterProps {
  options: OrderFilterOption[];
  /** The `filterId` in force, or empty. */
  applied: string;
  onApply: (filter: string) => void;
  onClose: () => void;
}

/** The date filter sheet, for one opening. The last tap is remembered, even if it wasn't applied. */
export function OrderFilter({ options, applied, onApply, onClose }: OrderFilterProps) {
  const texts = useLocalization().localize.fPCProductList;
  const [lastTapped, setLastTapped] = useState<OrderFilterOption>();
  const inForce = applied || options.find(({ selected }) => selected)?.filterId;
  const chosenId = String(lastTapped?.filterId ?? inForce);
  const chosen = options.find(({ filterId }) => String(filterId) === chosenId);

  useEffect(() => {
    void getCountFilterValue().then((stored) => setLastTapped((tapped) => tapped ?? stored));
  }, []);

  function choose(option: OrderFilterOption) {
    setLastTapped(option);
    void setCountFilterValue(option);
  }

  function clearAll() {
    void setCountFilterValue(undefined);
    onApply('');
  }

  return (
    <Sheet
      open
      title={`${texts.filter} (${chosen ? 1 : 0})`}
      footer={
        <ButtonRow>
          <Button title={texts.clearAll} variant="link" onPress={clearAll} />
          <Button
            title={`${texts.show} ${texts.items}`}
            onPress={() => onApply(chosen ? chosenId : '')}
          />
        </ButtonRow>
      }
      onClose={onClose}
    >
      <View role="radiogroup" aria-label={CATEGORY}>
        <Text variant="overline" tone="secondary">
          {CATEGORY}
        </Text>
        {options.map((option) => (
          <Choice
            key={option.filterId}
            kind="radio"
            label={option.title}
            checked={option === chosen}
            onPress={() => choose(option)}
          />
        ))}
      </View>
    </Sheet>
  );
}
