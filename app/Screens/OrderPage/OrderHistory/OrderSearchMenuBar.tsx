import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/components/choices/Chip';
import { SearchField } from '@/components/search/SearchField';
import { size, space } from '@/foundation/theme/tokens';

interface OrderSearchMenuBarProps {
  isFiltered: boolean;
  onPressSearch: (text: string) => void;
  onPressFilter: () => void;
}

export function OrderSearchMenuBar({
  isFiltered,
  onPressSearch,
  onPressFilter,
}: OrderSearchMenuBarProps) {
  const [text, setText] = useState('');
  return (
    <View style={styles.bar}>
      <SearchField
        value={text}
        placeholder="Search for orders"
        autoCorrect={false}
        autoCapitalize="none"
        onChangeText={setText}
        onSubmitEditing={() => onPressSearch(text)}
        onPressClear={() => setText('')}
      />
      <Chip
        title="Filter"
        label={isFiltered ? 'Filter, applied' : undefined}
        iconEnd="filter"
        selected={isFiltered}
        style={styles.filter}
        onPress={onPressFilter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: space.sm },
  filter: { height: size.touch },
});
