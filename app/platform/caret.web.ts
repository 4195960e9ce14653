/* A browser moves the caret to the end of a text that comes back formatted. */
import { useLayoutEffect, useRef } from 'react';
import type { TextInputChangeEvent, TextInputInstance } from 'react-native';

/** Separators don't count, because formatting moves them. */
const countIn = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '').length;

interface Change {
  input: HTMLInputElement;
  typed: string;
  behind: string;
  isComposing: boolean;
}

export function useCaretKeeper() {
  const last = useRef<Change>(undefined);

  useLayoutEffect(() => {
    if (!last.current?.behind) return;
    const { input, typed, behind } = last.current;
    if (input.value === typed || input !== document.activeElement) return;
    last.current = undefined;
    let caret = 0;
    while (countIn(input.value.slice(caret)) > countIn(behind)) caret += 1;
    input.setSelectionRange(caret, caret);
  });

  function onChange({ target, nativeEvent }: TextInputChangeEvent) {
    const input = target as unknown as HTMLInputElement;
    // An e-mail field tells no caret.
    const behind = input.value.slice(input.selectionEnd ?? input.value.length);
    const { isComposing } = nativeEvent as unknown as InputEvent;
    last.current = { input, typed: input.value, behind, isComposing };
  }

  function whenComposed(action: () => void) {
    if (!last.current?.isComposing) return action();
    last.current.input.addEventListener('compositionend', action, { once: true });
  }

  return { onChange, whenComposed };
}

export function dropSelection(input: TextInputInstance | null) {
  const field = input as unknown as HTMLInputElement | null;
  field?.setSelectionRange(field.value.length, field.value.length);
}
