import { CountryFlag } from '@/components/basics/CountryFlag';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { FieldError } from '@/components/fields/FieldError';
import { FieldRow } from '@/components/fields/FieldRow';
import { WithCountryBox } from '@/components/fields/WithCountryBox';
import { Sheet } from '@/components/overlays/Sheet';
import { ShippingAddressTextInput, ShippingCountryRadioButton } from './addressControls';
import { useAddressForm, type AddressFormOptions } from './useAddressForm';

const COUNTRIES = {
  USA: { name: 'USA', text: 'US', mark: <CountryFlag country="USA" /> },
  Canada: { name: 'Canada', text: 'CA', mark: <CountryFlag country="CANADA" /> },
} as const;

interface AddressFormSheetProps extends AddressFormOptions {
  title: string;
  onClose: () => void;
  /** The back key, which keeps a draft. */
  onBack?: () => void;
}

/** Mount it for one opening: only a draft outlives it. */
export function AddressFormSheet({ title, onClose, onBack, ...options }: AddressFormSheetProps) {
  const form = useAddressForm(options);
  const countries = Object.values(COUNTRIES);

  return (
    <Sheet
      open
      title={title}
      closeOnDragDown={false}
      closeOnPressMask={false}
      footer={
        <>
          <FieldError error={form.problem} />
          <Button
            title="Done"
            busy={options.submission?.busy || form.isWaiting}
            onPress={form.submit}
          />
        </>
      }
      onClose={onClose}
      onBack={form.closeSuggestions ?? onBack}
    >
      <FieldRow>
        {countries.map(({ name, mark }) => (
          <ShippingCountryRadioButton
            key={name}
            name={name}
            icon={mark}
            selected={form.country}
            onSelect={() => form.chooseCountry(name)}
          />
        ))}
      </FieldRow>
      <FieldRow>
        <ShippingAddressTextInput {...form.field('firstName')} />
        <ShippingAddressTextInput {...form.field('lastName')} />
      </FieldRow>
      <ShippingAddressTextInput {...form.field('streetAddress')} />
      <ShippingAddressTextInput {...form.field('areaAddress')} />
      <ShippingAddressTextInput {...form.field('zipCode')} />
      <FieldRow>
        <ShippingAddressTextInput {...form.field('cityName')} />
        <ShippingAddressTextInput {...form.field('stateName')} />
      </FieldRow>
      <WithCountryBox
        label="Phone country"
        countries={countries}
        country={COUNTRIES[form.phoneCountry]}
        onChoose={({ name }) => form.setPhoneCountry(name)}
      >
        <ShippingAddressTextInput {...form.field('phoneNumber')} />
      </WithCountryBox>
      <Choice
        kind="checkbox"
        label="Use as default"
        detail={form.isDefault ? options.texts.asDefault : undefined}
        warning={form.isDefault ? undefined : options.texts.notDefault}
        checked={form.isDefault}
        onPress={form.toggleDefault}
      />
    </Sheet>
  );
}
