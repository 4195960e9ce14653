/*
 * Lays out the address form: text fields, two pickers, a checkbox and the reset and submit
 * buttons. The form hook owns the values, and this component spreads its field props into the
 * inputs and sends picks back through it. The state choices are worked out from the chosen country
 * on every render, so the two pickers stay in step.
 */
import { StyleSheet, View } from 'react-native';
import { Choice } from '@/components/choices/Choice';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { AddAddressParams } from '@/foundation/navigation/params/wallet';
import { color, space } from '@/foundation/theme/tokens';
import { PickerField } from './PickerField';
import { CTAButton } from './pillButtons';
import { COUNTRIES, regionIn, statesOf } from './regions';
import { useAddAddressForm } from './useAddAddressForm';

/**
 * Given to both buttons so that they stand equally tall in their row, in place of the lower
 * default of the pill buttons.
 */
const BUTTON_HEIGHT = 50;

interface AddAddressFormProps extends Pick<AddAddressParams, 'isBillingAddress' | 'isNewAddress'> {
  /**
   * Receives JSON text once the form is valid. Without it, the form still checks its fields and
   * shows their messages.
   */
  onAddAddressFormSubmit?: (json: string) => void;
}

/**
 * Picking a country sets its first state too, so a state of the former country cannot linger. With
 * Alabama chosen, a switch to Canada gives Alberta. Picking a state changes the state alone.
 */
export function AddAddressForm({
  isBillingAddress,
  isNewAddress,
  onAddAddressFormSubmit,
}: AddAddressFormProps) {
  const { addAddress: texts } = useLocalization().localize;
  const { form, streetField, isDefaultAddress, toggleDefault } =
    useAddAddressForm(onAddAddressFormSubmit);
  // The billing flag chooses between these two checkbox labels, and the new-address flag does the
  // same for the submit button's title. Neither changes which fields are checked.
  const { setDefaultBillingAddress, setDefaultShippingAddress } = texts.data;

  return (
    <>
      <PrimaryTextInput {...form.field('firstName')} />
      <PrimaryTextInput {...form.field('lastName')} />
      <PrimaryTextInput {...streetField()} />
      <PrimaryTextInput {...form.field('appartementBuildingSuiteAddress')} />
      <PrimaryTextInput {...form.field('city')} />
      <PickerField
        {...form.field('state')}
        information={texts.data.shippingRestrictionsPRVSVIHighlights}
        entries={statesOf(form.values.country)}
        onPick={({ text }) => form.setValues({ state: text })}
      />
      <PickerField
        {...form.field('country')}
        entries={COUNTRIES}
        onPick={({ text }) => form.setValues(regionIn(text))}
      />
      <PrimaryTextInput {...form.field('code')} />
      <PrimaryTextInput {...form.field('phone')} />
      <Choice
        kind="checkbox"
        label={isBillingAddress ? setDefaultBillingAddress : setDefaultShippingAddress}
        checked={isDefaultAddress}
        onPress={toggleDefault}
      />
      <View style={styles.buttons}>
        <CTAButton
          labelCTAButton={texts.buttonTitleReset}
          labelCTAButtonHeight={BUTTON_HEIGHT}
          labelCTAButtonBackgroundColor={color.surface}
          labelCTAButtonBorderColor={color.lineStrong}
          labelCTAButtonTextColor={color.ink}
          onPressCTAButtonHandler={form.reset}
        />
        <CTAButton
          labelCTAButton={isNewAddress ? texts.buttonTitleAdd : texts.buttonTitleSave}
          labelCTAButtonHeight={BUTTON_HEIGHT}
          onPressCTAButtonHandler={form.submit}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: space.md },
});
