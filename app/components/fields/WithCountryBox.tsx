/*
 * Sets a flag button and the caller's phone field in one row, and opens a menu of countries
 * anchored to that row. The chosen country belongs to the caller; only whether the menu is open is
 * kept here. A choice goes out through `onChoose` and has to come back as `country` before the
 * flag changes.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { Popover } from '@/components/overlays/Popover';
import { space } from '@/foundation/theme/tokens';
import { ChoiceList, type AutoCompleteSerachItem } from './ChoiceList';
import { FIELD_INSET, FieldFrame } from './FieldFrame';

interface WithCountryBoxProps<Country> {
  /** The box's name for screen readers. */
  label: string;
  /** Each has its flag as its `mark`. */
  countries: readonly Country[];
  /**
   * Its `text` marks the current entry in the menu, so two countries need different texts.
   */
  country: Country;
  onChoose: (country: Country) => void;
  children: ReactNode;
}

/** Puts a box with a country's flag before a phone field. A press on it offers the others. */
export function WithCountryBox<Country extends AutoCompleteSerachItem>({
  label,
  countries,
  country,
  onChoose,
  children,
}: WithCountryBoxProps<Country>) {
  const [isChoosing, setIsChoosing] = useState(false);
  // The menu is anchored to the whole row, so `matchWidth` measures box and phone field together
  // and not the 76 of the box alone.
  const row = useRef<ViewInstance>(null);

  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <FieldFrame filled focused={isChoosing} style={styles.box}>
        <Touchable
          label={`${label}, ${country.text}`}
          aria-expanded={isChoosing}
          aria-haspopup="menu"
          style={styles.button}
          onPress={() => setIsChoosing(!isChoosing)}
        >
          {country.mark}
          <Icon name={isChoosing ? 'chevronUp' : 'chevronDown'} size={18} tone="secondary" />
        </Touchable>
      </FieldFrame>
      <View style={styles.field}>{children}</View>
      <Popover open={isChoosing} anchor={row} matchWidth onClose={() => setIsChoosing(false)}>
        <ChoiceList
          isMenu
          items={countries}
          chosenText={country.text}
          onChoose={(chosen) => {
            onChoose(chosen);
            setIsChoosing(false);
          }}
        />
      </Popover>
    </View>
  );
}

/**
 * Aligned to the top, so that an error under the phone field doesn't move the flag box.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md },
  box: { width: 76 },
  button: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: FIELD_INSET,
    paddingRight: space.sm,
  },
  field: { flex: 1 },
});
