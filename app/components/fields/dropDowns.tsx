/*
 * Two pickers that look like text fields but are buttons, built on one shared field. Neither keeps
 * the chosen value or the choices: a press asks the caller for choices, a non-empty list opens the
 * picker, and the caller closes it after a choice by emptying the list. One shows the list in the
 * page, the other in a pop-over, which also remembers a list that was dismissed.
 */
import { useId, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type ScrollViewProps, type ViewInstance } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { InputProps } from '@/components/basics/Input';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Popover } from '@/components/overlays/Popover';
import { size, space } from '@/foundation/theme/tokens';
import { ChoiceList, type AutoCompleteSerachItem } from './ChoiceList';
import { describedBelow, FIELD_INSET, FieldFrame, type FieldProps } from './FieldFrame';

interface DropDownFieldProps extends FieldProps {
  onPressDropDownTextInput: () => void;
  /** Gives the `value` or `defaultValue` to show, and the `placeholder`. */
  textInputConfiguration?: InputProps;
  /** Called with every press: that is how such a field gains the focus. */
  onFocus?: () => void;
}

/**
 * `Answer` differs from `Item` only for the pop-over, whose handler must also cope with a record
 * that lacks every property.
 */
interface DropDownProps<Item, Answer = Item> extends DropDownFieldProps {
  autoCompleteSerachData?: readonly Item[];
  onPressAutoCompleteSerachHandler?: (item: Answer) => void;
}

/**
 * An empty `value` still wins over `defaultValue`, because only null and undefined fall through.
 */
const shownValue = ({ textInputConfiguration: input }: Partial<DropDownFieldProps>) =>
  input?.value ?? input?.defaultValue ?? '';

/**
 * The field as a button: `expanded` stands in for the focus, so the border is dark while the
 * choices are open.
 */
function DropDownField(
  props: DropDownFieldProps & { expanded: boolean; boxRef?: Ref<ViewInstance> },
) {
  const { onPressDropDownTextInput, textInputConfiguration, onFocus, expanded, ...frame } = props;
  const textId = useId();
  const value = shownValue(props);
  const placeholder = textInputConfiguration?.placeholder ?? frame.placeholder;
  // Spoken before the value: "Month" and "03" give "Month, 03", and an empty value leaves just
  // "Month".
  const name = frame.upperPlaceholder ?? placeholder ?? frame.title;

  return (
    <FieldFrame {...frame} textId={textId} focused={expanded} filled={value !== ''}>
      <Touchable
        label={[name, value].filter(Boolean).join(', ')}
        aria-expanded={expanded}
        aria-haspopup="menu"
        {...describedBelow(textId, frame)}
        style={styles.value}
        onPress={() => {
          onFocus?.();
          onPressDropDownTextInput();
        }}
      >
        <Text tone={value ? 'ink' : 'secondary'} numberOfLines={1} style={styles.text}>
          {value || placeholder}
        </Text>
        <Icon name={expanded ? 'chevronUp' : 'chevronDown'} size={18} tone="secondary" />
      </Touchable>
    </FieldFrame>
  );
}

/** A picker whose choices, while the caller gives any, stand under it in the page. */
export function PrimaryDropDownTextInput<Item extends AutoCompleteSerachItem>({
  autoCompleteSerachData: items = [],
  onPressAutoCompleteSerachHandler,
  style,
  ...field
}: DropDownProps<Item>) {
  // The caller's `style` goes on the wrapper and not on the field, so it covers the list as well.
  return (
    <View style={[styles.withList, style]}>
      <DropDownField {...field} expanded={items.length > 0} />
      {items.length > 0 && (
        <ChoiceList
          items={items}
          chosenText={shownValue(field)}
          style={styles.list}
          onChoose={onPressAutoCompleteSerachHandler}
        />
      )}
    </View>
  );
}

type ScrollBars = Pick<
  ScrollViewProps,
  'showsVerticalScrollIndicator' | 'showsHorizontalScrollIndicator'
>;

/** A picker whose choices open in a pop-over. Dismissing that answers with an empty record. */
export function PopoverDropDown<Item extends AutoCompleteSerachItem>({
  autoCompleteSerachData: items,
  onPressAutoCompleteSerachHandler: answer,
  onPressDropDownTextInput,
  showsVerticalScrollIndicator = false,
  showsHorizontalScrollIndicator = false,
  ...field
}: DropDownProps<Item, Partial<Item>> & ScrollBars) {
  const box = useRef<ViewInstance>(null);
  // Holds the dismissed array itself, not a flag, so that a different array opens the pop-over
  // without a press. The caller must therefore pass the same array from render to render: one
  // built anew each time would undo the dismissal at once.
  const [dismissed, setDismissed] = useState<typeof items>();
  // Set while rendering, so React renders again before anything shows. Without it, a caller that
  // empties the list and later gives the same array again would find it still dismissed.
  if (dismissed && dismissed !== items) setDismissed(undefined);
  const open = Boolean(items?.length) && items !== dismissed;

  return (
    <>
      <DropDownField
        {...field}
        boxRef={box}
        expanded={open}
        onPressDropDownTextInput={() => {
          // The caller may keep its list after a dismissal, so the press also has to forget that
          // dismissal, or the same array would stay closed.
          onPressDropDownTextInput();
          setDismissed(undefined);
        }}
      />
      <Popover
        open={open}
        anchor={box}
        matchWidth
        onClose={() => {
          // Closes the pop-over even if the caller keeps the list. A choice, by contrast, only
          // calls `answer` and leaves closing to the caller.
          answer?.({});
          setDismissed(items);
        }}
      >
        <ChoiceList
          isMenu
          items={items ?? []}
          chosenText={shownValue(field)}
          showsVerticalScrollIndicator={showsVerticalScrollIndicator}
          showsHorizontalScrollIndicator={showsHorizontalScrollIndicator}
          style={styles.menu}
          onChoose={answer}
        />
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  value: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingLeft: FIELD_INSET,
    paddingRight: space.md,
  },
  text: { flex: 1 },
  withList: { gap: space.xs },
  // A row that is cut off tells that there is more.
  list: { maxHeight: 3.7 * size.touch },
  menu: { maxHeight: 6.7 * size.touch },
});
