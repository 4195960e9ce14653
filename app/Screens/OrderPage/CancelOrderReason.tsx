import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';

const TITLE = 'Reason for cancellation';

interface CancelReasonEntry {
  id: number;
  label: string;
}

const REASONS: CancelReasonEntry[] = [
  { id: 1, label: 'Payment Issue' },
  { id: 2, label: 'Discount not applied' },
  { id: 3, label: 'Stavio not available' },
  { id: 4, label: 'Shipping charges' },
  { id: 5, label: 'Product Delivery' },
  { id: 6, label: 'Found a better deal' },
  { id: 7, label: 'Change my mind' },
  { id: 8, label: 'Order created by mistake' },
  { id: 9, label: 'Other' },
];

interface CancelOrderReasonProps {
  onPressDone: (reasonText: string) => void;
  onClose: () => void;
}

/** The sheet of reasons, for one opening. */
export function CancelOrderReason({ onPressDone, onClose }: CancelOrderReasonProps) {
  const { done } = useLocalization().localize.fPCProductList;
  const [chosen, setChosen] = useState('');

  return (
    <Sheet
      open
      title={TITLE}
      footer={<Button title={done} disabled={!chosen} onPress={() => onPressDone(chosen)} />}
      onClose={onClose}
    >
      <View role="radiogroup" aria-label={TITLE}>
        {REASONS.map(({ id, label }) => (
          <Choice
            key={id}
            kind="radio"
            label={label}
            checked={label === chosen}
            onPress={() => setChosen(label)}
          />
        ))}
      </View>
    </Sheet>
  );
}
