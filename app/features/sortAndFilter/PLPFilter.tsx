import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { FilterGroup } from '@/foundation/records/common';
import { color, space } from '@/foundation/theme/tokens';
import { takesMany, tickedIn, withTap, type FiltersSelected } from './filterChoices';

interface PLPFilterProps {
  filterData: FilterGroup[];
  filtersSelected: FiltersSelected;
  setFiltersSelected: (selected: FiltersSelected) => void;
  onPressApply: () => void;
  onPressClearAll: () => void;
  onClose: () => void;
}

/** The filter sheet, for one opening: the groups at the left, the options of one at the right. */
export function PLPFilter({
  filterData,
  filtersSelected,
  setFiltersSelected,
  onPressApply,
  onPressClearAll,
  onClose,
}: PLPFilterProps) {
  const texts = useLocalization().localize.fPCProductList;
  const [inView, setInView] = useState(0);
  const group = filterData[inView];

  return (
    <Sheet
      open
      height="80%"
      scroll={false}
      title={texts.filter}
      footer={
        <ButtonRow>
          <Button title={texts.clearAll} variant="link" onPress={onPressClearAll} />
          <Button title={texts.applyFilter} onPress={onPressApply} />
        </ButtonRow>
      }
      onClose={onClose}
    >
      <View style={styles.columns}>
        <ScrollView role="tablist" style={styles.groups}>
          {filterData.map((each, place) => (
            <GroupTab
              key={place}
              title={each.category}
              tickCount={tickedIn(filtersSelected, each).length}
              isInView={place === inView}
              onPress={() => setInView(place)}
            />
          ))}
        </ScrollView>
        <ScrollView key={inView} style={styles.options} contentContainerStyle={styles.optionRows}>
          {group?.params.map(({ label, value }, place) => (
            <Choice
              key={place}
              kind={takesMany(group) ? 'checkbox' : 'radio'}
              label={label}
              checked={tickedIn(filtersSelected, group).includes(value)}
              onPress={() => setFiltersSelected(withTap(filtersSelected, group, value))}
            />
          ))}
        </ScrollView>
      </View>
    </Sheet>
  );
}

interface GroupTabProps {
  title: string;
  tickCount: number;
  isInView: boolean;
  onPress: () => void;
}

function GroupTab({ title, tickCount, isInView, onPress }: GroupTabProps) {
  return (
    <Touchable
      role="tab"
      aria-selected={isInView}
      label={tickCount > 0 ? `${title}, ${tickCount} chosen` : title}
      style={[styles.tab, isInView && styles.tabInView]}
      onPress={onPress}
    >
      <Text variant={isInView ? 'bodyStrong' : 'body'} style={styles.tabTitle}>
        {title}
      </Text>
      {tickCount > 0 && (
        <Text variant="captionStrong" tone="accent">
          {tickCount}
        </Text>
      )}
      {isInView && <Icon name="chevronRight" size={16} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row', borderTopWidth: 1, borderTopColor: color.line },
  groups: { flexGrow: 2, flexBasis: 0, backgroundColor: color.fill },
  options: { flexGrow: 3, flexBasis: 0 },
  optionRows: { paddingHorizontal: space.lg, paddingVertical: space.xs },
  tab: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.sm,
    paddingLeft: space.lg,
    paddingRight: space.md,
  },
  tabInView: { backgroundColor: color.surface },
  tabTitle: { flex: 1 },
});
