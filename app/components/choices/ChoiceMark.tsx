/*
 * Draws the mark of a radio button or a check box from `kind` and `checked` alone. It handles no
 * press and sets no role, so whatever contains it has to do both.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { color, radius } from '@/foundation/theme/tokens';

export interface ChoiceMarkProps {
  kind: 'radio' | 'checkbox';
  checked: boolean;
}

/** Only the drawing, for cards and rows that are pressed as a whole. */
export function ChoiceMark({ kind, checked }: ChoiceMarkProps) {
  if (kind === 'radio') {
    return (
      <View style={[styles.mark, styles.round, checked && styles.chosen]}>
        {checked && <View style={styles.dot} />}
      </View>
    );
  }
  // A ticked box is filled with ink, so its tick is drawn in the inverse tone; a chosen radio
  // keeps its light fill and gets an ink dot.
  return (
    <View style={[styles.mark, checked && styles.ticked]}>
      {checked && <Icon name="check" size={14} tone="inverse" strokeWidth={3} />}
    </View>
  );
}

/**
 * `round` has to follow `mark` in the style list to replace its radius of 5.
 */
const styles = StyleSheet.create({
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: color.muted,
    borderRadius: 5,
    backgroundColor: color.surface,
  },
  round: { borderRadius: radius.pill },
  chosen: { borderColor: color.ink },
  ticked: { borderColor: color.ink, backgroundColor: color.ink },
  dot: { width: 10, height: 10, borderRadius: radius.pill, backgroundColor: color.ink },
});
