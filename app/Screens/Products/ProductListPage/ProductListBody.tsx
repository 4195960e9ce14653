import { StyleSheet, View } from 'react-native';
import { FailedState } from '@/components/content/EmptyState';
import { ListEnd } from '@/components/content/ListEnd';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { useSheet } from '@/components/overlays/useSheet';
import { useHearts } from '@/components/product/useHearts';
import type { ProductListParams } from '@/foundation/navigation/params';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { ProductListItem } from '@/foundation/records/catalogue';
import { ActionBar } from './ActionBar';
import { EntryList, type Layout } from './EntryList';
import { filterText, NO_FILTERS, type FiltersSelected } from './filterChoices';
import { nameOf } from './listQuery';
import type { ListSource } from './listSource';
import { ListSkeleton, NoResults } from './listStates';
import { PLPFilter } from './PLPFilter';
import { PLPSort } from './PLPSort';
import { useProductList } from './useProductList';

interface ProductListBodyProps {
  source: ListSource;
  params: ProductListParams;
  cameByLink: boolean;
  layout: Layout;
  onChangeLayout: (layout: Layout) => void;
}

/** Everything under the page's title. It lives as long as the page shows the same list. */
export function ProductListBody(props: ProductListBodyProps) {
  const { source, params, cameByLink, layout, onChangeLayout } = props;
  const { title, link, search, url } = params;
  const { push } = useNavigate();
  const list = useProductList(source, title);
  const { shown } = list;
  const sortSheet = useSheet();
  const filterSheet = useSheet();
  const page = (shown?.pages.length ?? 1) - 1;
  const hearts = useHearts({
    answer: shown?.pages[0],
    login: { clickfromPLP: 'fromPLP', productPLPCatg: { link, page, title, search, url } },
  });
  const entries = shown?.pages.flat() ?? [];

  function openProduct({ sku, name }: ProductListItem) {
    if (!sku || !name) return;
    const origin = url ? { url } : nameOf(source, shown);
    push('ProductDetail', { sku, screenName: 'ProductList', isDeepLink: cameByLink, ...origin });
  }

  function sortBy(sort: string) {
    sortSheet.close();
    list.sortBy(sort);
  }

  function filterBy(filters: FiltersSelected) {
    filterSheet.close();
    list.filterBy(filters);
  }

  function listArea() {
    if (!shown) {
      return list.failed ? <FailedState onRetry={list.retry} /> : <ListSkeleton layout={layout} />;
    }
    if (entries.length === 0) return <NoResults search={search} />;
    return (
      <EntryList
        key={`${shown.edition} ${layout}`}
        entries={entries}
        total={shown.totalProduct}
        layout={layout}
        isSaved={hearts.isSaved}
        onPressProduct={openProduct}
        onPressProductWishlist={(product) => void hearts.toggle(product)}
        onEndReached={list.loadMore}
        footer={
          <ListEnd
            isLoading={list.loading !== undefined}
            onRetry={list.failed === 'endReached' ? list.loadMore : undefined}
          />
        }
      />
    );
  }

  return (
    <>
      <View style={styles.area}>{listArea()}</View>
      <ActionBar
        layout={layout}
        isFiltered={filterText(shown?.choices.filters ?? NO_FILTERS) !== ''}
        onChangeLayout={onChangeLayout}
        onPressSort={sortSheet.isOpen ? sortSheet.close : sortSheet.open}
        onPressFilter={filterSheet.isOpen ? filterSheet.close : filterSheet.open}
      />
      {sortSheet.isOpen && shown?.sorts && (
        <PLPSort
          sorts={shown.sorts}
          marked={list.markedSort}
          onMark={list.markSort}
          onPressDone={sortBy}
          onClose={sortSheet.close}
        />
      )}
      {filterSheet.isOpen && shown?.groups && (
        <PLPFilter
          filterData={shown.groups}
          filtersSelected={list.filtersSelected}
          setFiltersSelected={list.setFiltersSelected}
          onPressApply={() => filterBy(list.filtersSelected)}
          onPressClearAll={() => filterBy(NO_FILTERS)}
          onClose={filterSheet.close}
        />
      )}
      <PrimaryLoader visible={list.loading === 'sort' || list.loading === 'filter'} />
    </>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, overflow: 'hidden' } });
