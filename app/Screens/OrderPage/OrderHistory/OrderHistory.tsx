import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { SegmentedTab, SegmentedTabs } from '@/components/choices/SegmentedTabs';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { RootRoutes, ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { OrderHistoryRow } from '@/foundation/records/orders';
import { space } from '@/foundation/theme/tokens';
import { detailParamsOf } from './detailParams';
import { OrderFilter } from './OrderFilter';
import { OrderList } from './OrderList';
import { OrderSearchMenuBar } from './OrderSearchMenuBar';
import { ORDERS_TAB, STAVIO_TAB, useOrderHistory, type OrderTab } from './useOrderHistory';

export function OrderHistory({ params }: ScreenProps<'OrderHistory'>) {
  const texts = useLocalization().localize.orderHistory;
  const { navigate, goBack } = useNavigate();
  const navigation = useNavigation<NavigationProp<RootRoutes>>();
  const history = useOrderHistory(params);
  const filterSheet = useSheet();

  function leave() {
    history.clearAllDataOnBack();
    goBack();
  }

  function search(typed: string) {
    // E-mails write "Order ID: MX48200021" and "Order #MX48200021".
    const code = typed
      .trim()
      .split(/[\s#:]+/)
      .at(-1);
    if (code) navigate('OrderDetails', { code });
  }

  function openOrder(row: OrderHistoryRow) {
    navigate('OrderDetails', detailParamsOf(row, history.filter));
  }

  function filterBy(filter: string) {
    filterSheet.close();
    history.filterBy(filter);
  }

  const tabButton = (tab: OrderTab, title: string) => (
    <SegmentedTab
      title={title}
      selected={history.tab === tab}
      // A parameter, so that a reload shows the same list.
      onPress={() => navigation.setParams({ orderTab: tab })}
    />
  );

  return (
    <Screen
      narrow
      header={
        <ProductHeaderWidget title="Order History" search wishlist cart onPressBack={leave} />
      }
    >
      <View style={styles.controls}>
        <SegmentedTabs>
          {tabButton(ORDERS_TAB, texts.orders)}
          {tabButton(STAVIO_TAB, texts.stavioOrders)}
        </SegmentedTabs>
        <OrderSearchMenuBar
          isFiltered={history.filter !== ''}
          onPressSearch={search}
          onPressFilter={filterSheet.open}
        />
      </View>
      <OrderList
        key={`${history.tab} ${history.filter} ${history.list.edition}`}
        list={history.list}
        onPressOrder={openOrder}
      />
      {filterSheet.isOpen && (
        <OrderFilter
          options={history.filters ?? []}
          applied={history.filter}
          onApply={filterBy}
          onClose={filterSheet.close}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  controls: { paddingHorizontal: space.lg, paddingBottom: space.md, gap: space.md },
});
