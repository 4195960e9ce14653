import { useId, useImperativeHandle, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type TextInputInstance, type ViewInstance } from 'react-native';
import { Input, type InputProps } from '@/components/basics/Input';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { countOf } from '@/foundation/text';
import { shadow, space } from '@/foundation/theme/tokens';
import { useReveal } from '@/platform/keyboard';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { ChoiceList, type AutoCompleteSerachItem } from './ChoiceList';
import {
  describedBelow,
  FIELD_HEIGHT,
  FIELD_INSET,
  FieldFrame,
  type FieldProps,
} from './FieldFrame';

export interface TextFieldProps<Item = AutoCompleteSerachItem> extends FieldProps {
  /** Handed to the input, over the field's own settings. */
  textInputConfiguration: InputProps;
  height?: number;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Suggestions. They show until the caller empties the list. */
  autoCompleteSerachData?: readonly Item[];
  onPressAutoCompleteSerachHandler?: (item: Item) => void;
}

interface CoreProps<Item> extends TextFieldProps<Item> {
  leading?: ReactNode;
  trailing?: ReactNode;
  mostSuggestions?: number;
  /** Takes no typing, yet doesn't look switched off. */
  locked?: boolean;
  /** The floating label replaces the placeholder while the field has the focus. */
  blankWhenFocused?: boolean;
  /** Rewrites what is typed, before anybody hears of it. */
  format?: (text: string) => string;
}

/** The core of all text fields. Screens use its named forms. */
export function TextField<Item extends AutoCompleteSerachItem>({
  textInputConfiguration: input,
  placeholder,
  onFocus,
  onBlur,
  autoCompleteSerachData = [],
  onPressAutoCompleteSerachHandler,
  leading,
  trailing,
  mostSuggestions,
  locked = false,
  blankWhenFocused = false,
  format,
  ...frame
}: CoreProps<Item>) {
  const textId = useId();
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(input.ref, () => field.current!);
  const list = useRef<ViewInstance>(null);
  const reveal = useReveal();
  const [focused, setFocused] = useState(false);
  const [ownText, setOwnText] = useState(input.defaultValue ?? '');
  const text = input.value ?? ownText;
  const suggestions = autoCompleteSerachData.slice(0, mostSuggestions);
  useAnnouncement(suggestions.length > 0 ? countOf(suggestions.length, 'suggestion') : undefined);
  const blank = blankWhenFocused && focused && Boolean(frame.upperPlaceholder);

  return (
    <FieldFrame
      {...frame}
      textId={textId}
      focused={focused}
      filled={text !== ''}
      greyed={input.editable === false}
      hanging={
        suggestions.length > 0 && (
          <View ref={list} collapsable={false} onLayout={() => reveal(list.current)}>
            <ChoiceList
              items={suggestions}
              style={styles.suggestions}
              onChoose={(item) => {
                onPressAutoCompleteSerachHandler?.(item);
                takeScreenReaderFocus(field.current);
              }}
            />
          </View>
        )
      }
    >
      {leading}
      <Input
        aria-label={frame.upperPlaceholder || input.placeholder || placeholder || frame.title}
        placeholder={blank ? undefined : placeholder}
        // Or the keyboard would drop for a moment on the way to the next field.
        submitBehavior={input.returnKeyType === 'next' ? 'submit' : undefined}
        {...describedBelow(textId, frame)}
        {...input}
        ref={field}
        style={[!leading && styles.insetLeft, !trailing && styles.insetRight, input.style]}
        editable={locked ? false : input.editable}
        defaultValue={undefined}
        value={text}
        onChangeText={(typed) => {
          const formatted = format ? format(typed) : typed;
          setOwnText(formatted);
          input.onChangeText?.(formatted);
        }}
        onFocus={(event) => {
          onFocus?.();
          input.onFocus?.(event);
          setFocused(true);
        }}
        onBlur={(event) => {
          onBlur?.();
          input.onBlur?.(event);
          setFocused(false);
        }}
      />
      {trailing}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  // Over the whole next field: a finger aimed at the rest of it would pick a suggestion.
  suggestions: { ...shadow.floating, minHeight: FIELD_HEIGHT + space.md },
  insetLeft: { paddingLeft: FIELD_INSET },
  insetRight: { paddingRight: FIELD_INSET },
});
