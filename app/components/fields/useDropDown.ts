import { useState } from 'react';
import type { AutoCompleteSerachItem } from './ChoiceList';

const isChoice = <Item extends AutoCompleteSerachItem>(answer: Partial<Item>): answer is Item =>
  answer.text !== undefined;

/** Opens and closes the list of either drop-down field. Spread the result into it. */
export function useDropDown<Item extends AutoCompleteSerachItem>(
  choices: readonly Item[],
  onChoose: (choice: Item) => void,
) {
  const [open, setOpen] = useState(false);
  return {
    autoCompleteSerachData: open ? choices : undefined,
    onPressDropDownTextInput: () => setOpen(!open),
    onPressAutoCompleteSerachHandler: (answer: Partial<Item>) => {
      setOpen(false);
      if (isChoice(answer)) onChoose(answer);
    },
  };
}
