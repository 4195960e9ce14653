/*
 * Shows the sort and filter actions of a list and opens their sheets. A confirmed choice becomes a
 * new query for `onChange`, which starts again at page 0; the query itself belongs to the owner.
 * Ticks that are not yet applied live here as a draft, tied to the query object they were made
 * for.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet } from '@/components/overlays/useSheet';
import {
  filtersInForce,
  NO_FILTERS,
  type FiltersSelected,
} from '@/features/sortAndFilter/filterChoices';
import { ListAction } from '@/features/sortAndFilter/ListAction';
import { PLPFilter } from '@/features/sortAndFilter/PLPFilter';
import { PLPSort } from '@/features/sortAndFilter/PLPSort';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { SortOption } from '@/foundation/records/common';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { isFiltered, withFilters, type ListContent, type ListQuery } from './listQuery';

interface SortFilterProps {
  query: ListQuery;
  /** Until it is there, the bar keeps its place. */
  content?: ListContent;
  onChange: (query: ListQuery) => void;
}

/** "Sort" and "Filter" with their sheets. "Filter" stays over an empty result, to clear it. */
export function SortFilterButtonComponent({ query, content, onChange }: SortFilterProps) {
  const texts = useLocalization().localize.fPCProductList;
  // The sorts are handed over at opening, and the sheet below is mounted as long as there is such
  // a subject.
  const sortSheet = useSheet<SortOption[]>();
  const filterSheet = useSheet();
  // Ticks outlast a closed sheet, but not the query that they started from.
  const [draft, setDraft] = useState<{ query: ListQuery; filters: FiltersSelected }>();
  // The defaults let the code below run before any content has arrived.
  const { rows = [], sorts = [], groups = [] } = content ?? {};
  // Compared by identity: a new query object makes the old draft count for nothing, and the ticks
  // are then worked out from the filters in force.
  const ticked =
    draft?.query === query ? draft.filters : filtersInForce(query.filters ?? NO_FILTERS, groups);

  // Another order puts other rows on each page, so the page number is reset while filters, scope
  // and search are kept.
  function sortBy(sort: string) {
    sortSheet.close();
    onChange({ ...query, page: 0, sort });
  }

  function filterBy(filters: FiltersSelected) {
    filterSheet.close();
    // Without this, the ticks just sent would still show as a draft if the query object stayed the
    // same.
    setDraft(undefined);
    onChange(withFilters(query, filters));
  }

  if (!content) return <View style={styles.bar} />;
  // An unfiltered list with no rows or no groups has nothing to offer here. A filtered one passes
  // this check, whatever came back.
  if (!isFiltered(query) && (rows.length === 0 || groups.length === 0)) return null;
  return (
    <View style={styles.bar}>
      {rows.length > 0 && sorts.length > 0 && (
        <>
          <ListAction icon="sort" title={texts.sort} onPress={() => sortSheet.open(sorts)} />
          <View style={styles.divider} />
        </>
      )}
      <ListAction
        icon="filter"
        title={texts.filter}
        isApplied={isFiltered(query)}
        onPress={filterSheet.open}
      />
      {sortSheet.subject && (
        <ZAPLPSort sorts={sortSheet.subject} onPressDone={sortBy} onClose={sortSheet.close} />
      )}
      {filterSheet.isOpen && (
        <PLPFilter
          filterData={groups}
          filtersSelected={ticked}
          setFiltersSelected={(filters) => setDraft({ query, filters })}
          onPressApply={() => filterBy(ticked)}
          onPressClearAll={() => filterBy(NO_FILTERS)}
          onClose={filterSheet.close}
        />
      )}
    </View>
  );
}

interface SortSheetProps {
  sorts: SortOption[];
  onPressDone: (sort: string) => void;
  onClose: () => void;
}

/** Unlike the product list's sheet it starts afresh at each opening, and "Done" waits for a tap. */
function ZAPLPSort(sheet: SortSheetProps) {
  // The mark lives in this component, which is mounted with the sheet, so closing the sheet
  // forgets it.
  const [marked, setMarked] = useState<number>();
  return <PLPSort {...sheet} marked={marked} onMark={setMarked} needsTap />;
}

const styles = StyleSheet.create({
  bar: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 140,
    height: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.md,
  },
  divider: { width: 1, height: space.xl, backgroundColor: color.line },
});
