import { useState } from 'react';
import { CountryFlag } from '@/components/basics/CountryFlag';
import type { TextFieldProps } from '@/components/fields/TextField';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { WithCountryBox } from '@/components/fields/WithCountryBox';
import { useLocalization } from '@/foundation/localization/useLocalization';

const USA = { text: 'USA', code: '1', mark: <CountryFlag country="USA" /> };
const CANADA = { text: 'CANADA', code: '1', mark: <CountryFlag country="CANADA" /> };

/** A phone number behind its country's flag. Only the digits are the field's value. */
export function PhoneField(field: TextFieldProps) {
  const { register } = useLocalization().localize;
  const [country, setCountry] = useState(USA);

  return (
    <WithCountryBox
      label={register.country}
      countries={[USA, CANADA]}
      country={country}
      onChoose={setCountry}
    >
      <PrimaryTextInput {...field} phoneNumber phoneCountryCode={country.code} />
    </WithCountryBox>
  );
}
