import { PopoverDropDown } from '@/components/fields/dropDowns';
import { useDropDown } from '@/components/fields/useDropDown';
import type { ProfileChoice } from '@/foundation/records/profile';

interface Props {
  label: string;
  choices: ProfileChoice[];
  chosenId?: ProfileChoice['id'];
  onChoose: (id: ProfileChoice['id']) => void;
}

/**
 * Picks an entry of one of the profile's lists, which saves itself. So the list must not push the
 * page about: a second tap on the field would choose what has come under it.
 */
export function ProfileDropDown({ label, choices, chosenId, onChoose }: Props) {
  const list = useDropDown(choices, (choice) => {
    // Entries with the same text can't be told apart, so the first one stands for all of them.
    onChoose((choices.find(({ text }) => text === choice.text) ?? choice).id);
  });

  // An id can be a number in one place and a text in the other.
  const chosen = choices.find(({ id }) => `${id}` === `${chosenId}`);

  return (
    <PopoverDropDown
      upperPlaceholder={label}
      placeholder={label}
      textInputConfiguration={{ value: chosen?.text ?? '' }}
      {...list}
    />
  );
}
