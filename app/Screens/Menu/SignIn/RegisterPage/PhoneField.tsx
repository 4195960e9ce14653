import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { CountryFlag } from '@/components/basics/CountryFlag';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { ChoiceList } from '@/components/fields/ChoiceList';
import { FIELD_INSET, FieldFrame } from '@/components/fields/FieldFrame';
import type { TextFieldProps } from '@/components/fields/TextField';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { Popover } from '@/components/overlays/Popover';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

const USA = { text: 'USA', code: '1', mark: <CountryFlag country="USA" /> };
const CANADA = { text: 'CANADA', code: '1', mark: <CountryFlag country="CANADA" /> };

/** A phone number behind its country's flag. Only the digits are the field's value. */
export function PhoneField(field: TextFieldProps) {
  const { register } = useLocalization().localize;
  const [country, setCountry] = useState(USA);
  const [isChoosing, setIsChoosing] = useState(false);
  const row = useRef<ViewInstance>(null);

  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <FieldFrame filled focused={isChoosing} style={styles.country}>
        <Touchable
          label={`${register.country}, ${country.text}`}
          aria-expanded={isChoosing}
          style={styles.button}
          onPress={() => setIsChoosing(!isChoosing)}
        >
          {country.mark}
          <Icon name={isChoosing ? 'chevronUp' : 'chevronDown'} size={18} tone="secondary" />
        </Touchable>
      </FieldFrame>
      <PrimaryTextInput
        {...field}
        phoneNumber
        phoneCountryCode={country.code}
        style={styles.number}
      />
      <Popover open={isChoosing} anchor={row} matchWidth onClose={() => setIsChoosing(false)}>
        <ChoiceList
          items={[USA, CANADA]}
          chosenText={country.text}
          onChoose={(chosen) => {
            setCountry(chosen);
            setIsChoosing(false);
          }}
        />
      </Popover>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md },
  country: { width: 76 },
  button: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: FIELD_INSET,
    paddingRight: space.sm,
  },
  number: { flex: 1 },
});
