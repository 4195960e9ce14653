import { StyleSheet, View, type ViewProps } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Input, type InputProps } from '@/components/basics/Input';
import { useItemHint } from '@/components/basics/ItemGroup';
import { Text } from '@/components/basics/Text';
import { color, radius, size, space, textStyle } from '@/foundation/theme/tokens';
import { amountText, readAmount, steppedDown, steppedUp, type Steps } from './bidRules';

interface AmountFieldProps extends Omit<InputProps, 'style'> {
  value: string;
  onChangeText: (text: string) => void;
  /** Of the text "$15", to which the buttons' descriptions refer. */
  amountId?: string;
}

/** Whole dollars. */
export function AmountField({ onChangeText, amountId, ...input }: AmountFieldProps) {
  const hint = useItemHint();
  return (
    <View style={styles.amount}>
      <Input
        aria-label="Bid amount"
        accessibilityHint={hint}
        inputMode="numeric"
        returnKeyType="done"
        selectTextOnFocus
        style={styles.field}
        // In a browser, these keys would put the caret before an amount that is about to be typed over.
        onKeyPress={(event) => {
          if (/^Arrow(Up|Down)$/.test(event.nativeEvent.key)) event.preventDefault();
        }}
        onChangeText={(text) => onChangeText(amountText(text))}
        {...input}
      />
      {input.value !== '' && <DollarSign id={amountId} digits={input.value} />}
    </View>
  );
}

/** Draws the field's centred digits again, but transparent, to place a "$" in front of them. */
function DollarSign({ id, digits }: { id?: string; digits: string }) {
  return (
    <View aria-hidden style={styles.sign}>
      <Text variant="subtitle" align="center" numberOfLines={1}>
        <Text id={id}>
          $<Text style={styles.unseen}>{digits}</Text>
        </Text>
        <Text style={styles.unseen}>$</Text>
      </Text>
    </View>
  );
}

interface AmountStepperProps extends AmountFieldProps, Pick<ViewProps, 'style'> {
  steps: Steps;
  /** Minus or plus was pressed. */
  onStep: (digits: string) => void;
}

export function AmountStepper({ steps, onStep, style, ...field }: AmountStepperProps) {
  const amount = Math.floor(readAmount(field.value));
  return (
    <View style={[styles.stepper, style]}>
      <IconButton
        icon="minus"
        repeats
        size={18}
        label="Decrease bid"
        disabled={amount <= steps.nextBid}
        hitSlop={{ left: STEP_SLOP }}
        style={styles.step}
        onPress={() => onStep(`${steppedDown(amount, steps)}`)}
      />
      <AmountField {...field} />
      <IconButton
        icon="plus"
        repeats
        size={18}
        label="Increase bid"
        hitSlop={{ right: STEP_SLOP }}
        style={styles.step}
        onPress={() => onStep(`${steppedUp(amount, steps)}`)}
      />
    </View>
  );
}

const STEP_WIDTH = 40;
const STEP_SLOP = size.touch - STEP_WIDTH;

const styles = StyleSheet.create({
  stepper: {
    height: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.md,
    backgroundColor: color.fill,
  },
  step: { width: STEP_WIDTH },
  amount: { flex: 1, alignSelf: 'stretch' },
  // Wider than the field, so that a long amount is not cut off.
  sign: {
    ...StyleSheet.absoluteFill,
    left: -space.md,
    right: -space.md,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  unseen: { color: 'transparent' },
  field: { ...textStyle.subtitle, lineHeight: undefined, textAlign: 'center' },
});
