import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Input, type InputProps } from '@/components/basics/Input';
import { color, radius, size, textStyle } from '@/foundation/theme/tokens';
import { digitsOf, MAX_DIGITS, steppedDown, steppedUp, type Steps } from './bidRules';

interface AmountFieldProps extends InputProps {
  value: string;
  onChangeText: (digits: string) => void;
}

/** Whole dollars. */
export function AmountField({ onChangeText, style, ...input }: AmountFieldProps) {
  return (
    <Input
      aria-label="Bid amount"
      inputMode="numeric"
      returnKeyType="done"
      maxLength={MAX_DIGITS}
      selectTextOnFocus
      style={[styles.field, style]}
      onChangeText={(text) => onChangeText(digitsOf(text))}
      {...input}
    />
  );
}

interface AmountStepperProps extends AmountFieldProps {
  steps: Steps;
  /** Minus or plus was pressed. */
  onStep: (digits: string) => void;
}

export function AmountStepper({ steps, onStep, style, ...field }: AmountStepperProps) {
  const amount = Number(field.value);
  return (
    <View style={[styles.stepper, style]}>
      <IconButton
        icon="minus"
        repeats
        size={18}
        label="Decrease bid"
        disabled={amount <= steps.nextBid}
        style={styles.step}
        onPress={() => onStep(`${steppedDown(amount, steps)}`)}
      />
      <AmountField {...field} />
      <IconButton
        icon="plus"
        repeats
        size={18}
        label="Increase bid"
        style={styles.step}
        onPress={() => onStep(`${steppedUp(amount, steps)}`)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: {
    height: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.md,
    backgroundColor: color.fill,
  },
  step: { width: 40 },
  field: { ...textStyle.subtitle, lineHeight: undefined, textAlign: 'center' },
});
