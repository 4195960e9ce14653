import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInputInstance } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { SearchField } from '@/components/search/SearchField';
import { useVoiceInput } from '@/components/search/useVoiceInput';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { space } from '@/foundation/theme/tokens';
import { dropSelection } from '@/platform/caret';
import { ANYTHING } from './searchRules';

/** The keyboard waits until the page has slid in. */
const FOCUS_AFTER_MS = 320;

interface SearchBarWidgetProps {
  initialText?: string;
  onPressBack: () => void;
  /** Gets the text at every change and every focus; "*" stands for an empty field. */
  onValueHandle: (value: string) => void;
  handleSubmitKeyPress: (text: string) => void;
  onVoiceSearchValue: (text: string) => void;
}

export function SearchBarWidget({
  initialText = '',
  onPressBack,
  onValueHandle,
  handleSubmitKeyPress,
  onVoiceSearchValue,
}: SearchBarWidgetProps) {
  const { localize } = useLocalization();
  const field = useRef<TextInputInstance>(null);
  const [text, setText] = useState(initialText);

  const voice = useVoiceInput((spoken) => {
    setText(spoken);
    onValueHandle(spoken);
    onVoiceSearchValue(spoken);
  });

  function change(typed: string) {
    setText(typed);
    onValueHandle(typed || ANYTHING);
  }

  const handOver = () => onValueHandle(text || ANYTHING);

  useOnFocus(() => {
    handOver();
    const timer = setTimeout(() => field.current?.focus(), FOCUS_AFTER_MS);
    return () => clearTimeout(timer);
  });

  return (
    <View style={styles.bar}>
      <IconButton icon="back" label="Back" onPress={() => onPressBack()} />
      <SearchField
        ref={field}
        autoFocus
        autoCorrect
        // Whoever types at once begins anew, and a tap leads to what is to be corrected.
        selectTextOnFocus
        onTouchStart={() => dropSelection(field.current)}
        placeholder={localize.search.searchInMarvix}
        value={text}
        voice={voice}
        onFocus={handOver}
        onChangeText={change}
        onSubmitEditing={() => handleSubmitKeyPress(text)}
        onPressClear={() => {
          voice.cancel();
          change('');
          field.current?.focus();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.sm,
    paddingLeft: space.xs,
    paddingRight: space.lg,
  },
});
