import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { IconButton } from '@/components/basics/IconButton';
import { Input, type InputProps } from '@/components/basics/Input';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import type { VoiceInput } from './useVoiceInput';
import { VoiceButton } from './VoiceButton';

interface SearchFieldProps extends Omit<InputProps, 'style'> {
  value: string;
  /** Also the field's name for screen readers. */
  placeholder: string;
  /** The magnifying glass before the text. */
  search?: boolean;
  /** Without it there is no microphone. */
  voice?: VoiceInput;
  onPressClear: () => void;
}

/** The field of every search bar. It grows to fill its row. */
export function SearchField({ search = true, voice, onPressClear, ...input }: SearchFieldProps) {
  return (
    <View style={styles.field}>
      {search && <Icon name="search" size={20} tone="secondary" />}
      <Input role="searchbox" aria-label={input.placeholder} returnKeyType="done" {...input} />
      <View style={styles.buttons}>
        {input.value !== '' && (
          <IconButton
            icon="close"
            size={18}
            tone="secondary"
            label="Clear search"
            onPress={onPressClear}
          />
        )}
        {voice && <VoiceButton voice={voice} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexGrow: 1,
    flexShrink: 1,
    height: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingLeft: space.lg,
    paddingRight: space.xs,
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  buttons: { flexDirection: 'row' },
});
