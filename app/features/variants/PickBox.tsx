import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Picture } from '@/components/media/Picture';
import { hideSnackbar } from '@/foundation/messages/messages';
import { color, radius, size, space } from '@/foundation/theme/tokens';

interface PickBoxProps {
  /** What the pick is for, which only screen readers need to be told. */
  subject: string;
  value?: string;
  placeholder: string;
  swatch?: string;
  isOpen: boolean;
  isMissing?: boolean;
  /** A long value takes more lines instead of being cut. */
  wraps?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A small drop-down box whose choices open in a sheet. */
export function PickBox({ subject, value, placeholder, swatch, isOpen, ...box }: PickBoxProps) {
  function open() {
    // The call for this very pick may still be on show, just where its choices appear.
    hideSnackbar();
    box.onPress();
  }

  return (
    <Touchable
      label={`${subject}, ${value ?? placeholder}`}
      aria-expanded={isOpen}
      feedback="sink"
      style={[styles.box, box.isMissing && styles.missing, box.style]}
      onPress={open}
    >
      {swatch ? <Picture uri={swatch} width={24} radius={radius.sm} /> : null}
      <Text
        tone={value === undefined ? 'secondary' : 'ink'}
        numberOfLines={box.wraps ? undefined : 1}
        style={styles.text}
      >
        {value ?? placeholder}
      </Text>
      <Icon name={isOpen ? 'chevronUp' : 'chevronDown'} size={16} tone="secondary" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: space.xs,
    borderWidth: 1,
    borderColor: color.lineStrong,
    borderRadius: radius.md,
    backgroundColor: color.surface,
  },
  missing: { borderColor: color.danger },
  text: { flexGrow: 1, flexShrink: 1 },
});
