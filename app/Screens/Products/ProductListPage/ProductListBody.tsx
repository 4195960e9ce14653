/*
 * Joins the list's data, its hearts and its two sheets into what the customer sees. useProductList
 * holds the entries, the choices and the state of loading, and useHearts takes its first response
 * to tell which products are saved. Choices flow from a sheet through sortBy or filterBy back into
 * the list. The body shows one of several states: unknown, failed, waiting, empty or filled.
 */
import { StyleSheet, View } from 'react-native';
import { FailedState } from '@/components/content/EmptyState';
import { ListEnd } from '@/components/content/ListEnd';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { useSheet } from '@/components/overlays/useSheet';
import { ListSkeleton, type Layout } from '@/features/product/productGrid';
import { useHearts } from '@/features/product/useHearts';
import {
  filterText,
  NO_FILTERS,
  type FiltersSelected,
} from '@/features/sortAndFilter/filterChoices';
import { PLPFilter } from '@/features/sortAndFilter/PLPFilter';
import { PLPSort } from '@/features/sortAndFilter/PLPSort';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { ProductListItem } from '@/foundation/records/catalogue';
import { countOf } from '@/foundation/text';
import { ActionBar } from './ActionBar';
import { EntryList } from './EntryList';
import type { ListSource } from './listSource';
import { NoResults, UnknownList } from './listStates';
import { useProductList } from './useProductList';

interface ProductListBodyProps {
  source: ListSource;
  params: ProductListParams;
  layout: Layout;
  onChangeLayout: (layout: Layout) => void;
}

/** Everything under the page's title. It lives as long as the page shows the same list. */
export function ProductListBody(props: ProductListBodyProps) {
  const { source, params, layout, onChangeLayout } = props;
  const { search } = params;
  const { push } = useNavigate();
  const list = useProductList(source, params);
  const { shown, entries } = list;
  // Looks at the filters of the list on show, not at the marks in the sheet, so ticking a box
  // doesn't make the button read as applied.
  const isFiltered = filterText(shown?.choices.filters ?? NO_FILTERS) !== '';
  // Holds one subject at a time, so opening the filter sheet takes the place of a sort sheet that
  // was asked for earlier.
  const sheet = useSheet<'sort' | 'filter'>();
  useSpokenChanges(list.total > 0 ? countOf(list.total, 'result') : undefined, {
    when: list.edition,
  });
  // Loading a further page doesn't count as reloading, since the products on show stay the same.
  const hearts = useHearts({
    response: list.firstResponse,
    isReloading: list.loading !== undefined && list.loading !== 'more',
  });

  function openProduct({ sku, name }: ProductListItem) {
    // Without a sku there is nothing to open. An entry without a name is not opened either.
    if (!sku || !name) return;
    push('ProductDetail', { sku });
  }

  // The sheet closes before the request is answered, so a failure is met on the list and not
  // inside the sheet.
  function sortBy(sort: string) {
    sheet.close();
    list.sortBy(sort);
  }

  function filterBy(filters: FiltersSelected) {
    sheet.close();
    list.filterBy(filters);
  }

  // Nothing shown yet means waiting, while shown without entries means an empty result, so the
  // order of these checks matters. The list's key joins edition and layout: a change of either
  // mounts a new list, which starts at the top. The footer offers a retry for a failed further
  // page, but not for a failure of the list itself.
  function listArea() {
    if (!shown) return <ListSkeleton layout={layout} />;
    if (entries.length === 0) return <NoResults search={search} />;
    return (
      <EntryList
        key={`${list.edition} ${layout}`}
        entries={entries}
        total={list.total}
        layout={layout}
        isSaved={hearts.isSaved}
        onPressProduct={openProduct}
        onPressProductWishlist={(product) => void hearts.toggle(product)}
        onEndReached={list.loadMore}
        footer={
          <ListEnd
            isLoading={list.loading !== undefined}
            onRetry={list.failed && list.failed !== 'list' ? list.loadMore : undefined}
          />
        }
      />
    );
  }

  // A missing list comes before a failure, because trying again would not help there.
  if (list.isMissing) return <UnknownList />;
  // A failure takes over the page only if there is nothing to show. After a failed sort or filter,
  // the earlier list stays.
  if (!shown && list.failed) return <FailedState onRetry={list.retry} />;
  // A sheet needs both its subject and its data, so one that is asked for early appears once the
  // response brings sorts or groups. Clearing goes through filterBy like applying does, with
  // NO_FILTERS in place of the marks.
  return (
    <>
      <View style={styles.upwards}>
        <ActionBar
          layout={layout}
          isFiltered={isFiltered}
          // The sheet also clears the filters of a list that has none left.
          hasFilters={!shown || isFiltered || Boolean(shown.groups?.length)}
          onChangeLayout={onChangeLayout}
          // Before the response, the sheet opens when that comes.
          onPressSort={() => sheet.open('sort')}
          onPressFilter={() => sheet.open('filter')}
        />
        <View style={styles.area}>{listArea()}</View>
      </View>
      {sheet.subject === 'sort' && shown?.sorts && (
        <PLPSort
          sorts={shown.sorts}
          marked={list.markedSort}
          onMark={list.markSort}
          onPressDone={sortBy}
          onClose={sheet.close}
        />
      )}
      {sheet.subject === 'filter' && shown?.groups && (
        <PLPFilter
          filterData={shown.groups}
          filtersSelected={list.filtersSelected}
          setFiltersSelected={list.setFiltersSelected}
          onPressApply={() => filterBy(list.filtersSelected)}
          onPressClearAll={() => filterBy(NO_FILTERS)}
          onClose={sheet.close}
        />
      )}
      <PrimaryLoader visible={list.isApplyingChoice} />
    </>
  );
}

const styles = StyleSheet.create({
  // The Tab key would never get past a list without an end, so the bar under it comes first.
  upwards: { flex: 1, flexDirection: 'column-reverse' },
  area: { flex: 1, overflow: 'hidden' },
});
