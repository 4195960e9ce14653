import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { Sheet } from '@/components/overlays/Sheet';
import { ChipRow } from '@/features/variants/ChipRow';
import { SizeChip } from '@/features/variants/chips';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ProductSetItem, ProductSetVariant } from '@/foundation/records/product';
import { chosenSizeOf, memberSizes } from './setMembers';

interface Props {
  member: ProductSetItem;
  onChoose: (size: ProductSetVariant) => void;
  onClose: () => void;
}

/** Open while it is mounted. A size counts only once "Done" is pressed. */
export function ProductSetSizeSheet({ member, onChoose, onClose }: Props) {
  const title = useLocalization().localize.fPCProductDetail.size;
  const [chosen, choose] = useState(() => chosenSizeOf(member));

  function done() {
    if (chosen) onChoose(chosen);
    onClose();
  }

  return (
    <Sheet
      open
      label={title}
      onClose={onClose}
      footer={<Button title="Done" disabled={!chosen} onPress={done} />}
    >
      <ChipRow title={title} chosen={chosen?.value} horizontal={0}>
        {memberSizes(member).map((size) => (
          <SizeChip
            key={size.productId}
            name={size.value}
            selected={size.productId === chosen?.productId}
            soldOut={size.orderable !== true}
            onPress={() => choose(size)}
          />
        ))}
      </ChipRow>
    </Sheet>
  );
}
