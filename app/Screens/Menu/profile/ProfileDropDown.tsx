import { useRef } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import { PrimaryDropDownTextInput } from '@/components/fields/dropDowns';
import { useDropDown } from '@/components/fields/useDropDown';
import type { ProfileChoice } from '@/foundation/records/profile';

interface Props {
  label: string;
  choices: ProfileChoice[];
  chosenId?: ProfileChoice['id'];
  onChoose: (id: ProfileChoice['id']) => void;
  /** Called once the choices have been laid out under the field, to scroll them into view. */
  onExpand: () => void;
}

/** Picks an entry of one of the profile's lists. */
export function ProfileDropDown({ label, choices, chosenId, onChoose, onExpand }: Props) {
  const lastHeight = useRef(0);
  const list = useDropDown(choices, (choice) => {
    // Entries with the same text can't be told apart, so the first one stands for all of them.
    onChoose((choices.find(({ text }) => text === choice.text) ?? choice).id);
  });

  function watchHeight({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (lastHeight.current > 0 && layout.height > lastHeight.current) onExpand();
    lastHeight.current = layout.height;
  }

  return (
    <View onLayout={watchHeight}>
      <PrimaryDropDownTextInput
        upperPlaceholder={label}
        placeholder={label}
        textInputConfiguration={{ value: choices.find(({ id }) => id === chosenId)?.text ?? '' }}
        {...list}
      />
    </View>
  );
}
