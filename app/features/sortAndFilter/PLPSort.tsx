import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { SortOption } from '@/foundation/records/common';

interface PLPSortProps {
  sorts: SortOption[];
  /** The place of the option tapped last, in this opening or an earlier one. */
  marked?: number;
  onMark: (place: number) => void;
  /** "Done" waits until an option is tapped. */
  needsTap?: boolean;
  /** Gets the empty text when nothing was tapped in this opening. */
  onPressDone: (sort: string) => void;
  onClose: () => void;
}

/** The sort sheet, for one opening. */
export function PLPSort({ sorts, marked, onMark, needsTap, onPressDone, onClose }: PLPSortProps) {
  const texts = useLocalization().localize.fPCProductList;
  const [chosen, setChosen] = useState<string>();

  return (
    <Sheet
      open
      height="auto"
      title={texts.sortBy}
      footer={
        <Button
          title={texts.done}
          variant={chosen === undefined ? 'idle' : 'primary'}
          disabled={needsTap && chosen === undefined}
          onPress={() => onPressDone(chosen ?? '')}
        />
      }
      onClose={onClose}
    >
      <View role="radiogroup" aria-label={texts.sortBy}>
        {sorts.map(({ label, value, selected }, place) => (
          <Choice
            key={place}
            kind="radio"
            label={label}
            checked={marked === undefined ? selected !== false : marked === place}
            onPress={() => {
              setChosen(value);
              onMark(place);
            }}
          />
        ))}
      </View>
    </Sheet>
  );
}
