import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Input } from '@/components/basics/Input';
import { digitsOnly } from '@/components/fields/checks';
import { color, radius, space } from '@/foundation/theme/tokens';
import { isFocusReturning } from '@/platform/focus';

export const CODE_LENGTH = 6;

/** Six masked boxes under one invisible input, so that pasting and autofill work. */
export function CodeInput({ code, onChange }: { code: string; onChange: (code: string) => void }) {
  const [focused, setFocused] = useState(false);
  const caretAt = Math.min(code.length, CODE_LENGTH - 1);

  function type(text: string) {
    const all = digitsOnly(text);
    // A whole code that is pasted after a begun one takes its place.
    const added = all.slice(code.length);
    const digits = (added.length >= CODE_LENGTH ? added : all).slice(0, CODE_LENGTH);
    onChange(digits);
    if (digits.length === CODE_LENGTH) Keyboard.dismiss();
  }

  /** Nobody can see which digit of a whole code is wrong, so whoever comes back types another one. */
  function focus() {
    setFocused(true);
    if (code.length === CODE_LENGTH && !isFocusReturning()) onChange('');
  }

  return (
    <View style={styles.row}>
      {Array.from({ length: CODE_LENGTH }, (_, index) => (
        <View key={index} style={[styles.box, focused && index === caretAt && styles.focused]}>
          {index < code.length && <View style={styles.dot} />}
        </View>
      ))}
      <Input
        aria-label="One-time code"
        secret
        autoFocus
        value={code}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        caretHidden
        selectionColor="transparent"
        style={styles.input}
        onChangeText={type}
        onFocus={focus}
        onBlur={() => setFocused(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm },
  box: {
    flex: 1,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.lineStrong,
    borderRadius: radius.md,
  },
  focused: { borderColor: color.ink },
  dot: { width: 10, height: 10, borderRadius: radius.pill, backgroundColor: color.ink },
  // iOS passes no touches to a view that is any more transparent than this.
  input: { position: 'absolute', inset: 0, opacity: 0.02, color: 'transparent' },
});
