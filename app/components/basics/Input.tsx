import { startTransition, useState, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  type HostInstance,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native';
import { color, noFocusRing } from '@/foundation/theme/tokens';
import { FONTS } from '@/foundation/theme/typography';
import { useCaretKeeper } from '@/platform/caret';
import { readerPlace } from '@/platform/screenReader';
import { useHiddenFromRecording } from '@/platform/sessionRecording/useHiddenFromRecording';

export type InputProps = Omit<TextInputProps, 'ref'> & {
  ref?: Ref<TextInputInstance>;
  /** Keeps the page out of session recordings, and takes each character as it comes, as a password needs. */
  secret?: boolean;
};

/** Newsletters and messengers put them around what is copied. The one that joins emoji isn't among them. */
const INVISIBLE_MARKS = /[\u00ad\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** A field of one line shows a line break as a blank. */
const LINE_BREAKS = /\s*[\r\n]\s*/g;

/** The text as it looks in its field. */
function visibleText(text: string, isMultiline = false) {
  const visible = text.replace(INVISIBLE_MARKS, '');
  return isMultiline ? visible : visible.replace(LINE_BREAKS, ' ');
}

/** A bare text input in the client's type, for fields and search bars to draw their frame around. */
export function Input({
  value,
  onChangeText,
  onFocus,
  style,
  secret = false,
  ...props
}: InputProps) {
  useHiddenFromRecording(secret);
  // In a sheet the new `value` arrives one render late, and a phone would take the keystroke back
  // and move the caret meanwhile. What was typed stands in until then.
  const [typed, setTyped] = useState<string>();
  const { onChange, whenComposed } = useCaretKeeper();

  function change(entered: string) {
    const text = secret ? entered : visibleText(entered, props.multiline);
    onChangeText?.(text);
    if (value === undefined) return;
    setTyped(text);
    whenComposed(() => startTransition(() => setTyped(undefined)));
  }

  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={color.secondary}
      selectionColor={color.accentSoft}
      value={typed ?? value}
      style={[styles.input, style]}
      onChange={onChange}
      onChangeText={change}
      onFocus={(event) => {
        readerPlace.set(event.currentTarget as HostInstance);
        onFocus?.(event);
      }}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    ...FONTS.paragraph2,
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    padding: 0,
    color: color.ink,
    ...noFocusRing,
  },
});
