import { useEffect, useEffectEvent, useState } from 'react';
import { usePageView } from '@/components/personalisation/usePageView';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import type { OrderHistoryParams } from '@/foundation/navigation/params/orders';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { ApiResponse } from '@/foundation/records/common';
import type { OrderHistoryData, OrderHistoryRow } from '@/foundation/records/orders';
import { setCountFilterValue } from '@/foundation/storage/accessors';
import {
  ClearOrderHistoryDataAction,
  ClearStavioOrderHistoryDataAction,
  GetOrderDetailsDataAction,
  GetOrderHistoryDataAction,
  GetStavioOrderHistoryDataAction,
} from '@/state/actions/orders';
import { useAppDispatch } from '@/state/hooks';
import { useOnAnySuccess } from '@/state/listening';
import { usePagedList } from '@/state/usePagedList';
import { endDoubtBy } from '../OrderDetails/changeInDoubt';

export type OrderTab = NonNullable<OrderHistoryParams['orderTab']>;

export const ORDERS_TAB = 1;
export const STAVIO_TAB = 2;

const PAGE_SIZE = 16;

const payloadOf = (page: number, filter: string) => ({ filter, size: PAGE_SIZE, page: page + 1 });

function pageOf({ data }: ApiResponse<OrderHistoryData>) {
  if (!data?.orderHistory) return undefined;
  const { orders, totalRecord, totalPages } = data.orderHistory;
  return { entries: orders, total: totalRecord, totalPages };
}

const keyOf = ({ orderId }: OrderHistoryRow) => orderId;

/** The two lists of the history page, and which of them shows under which date filter. */
export function useOrderHistory(params: OrderHistoryParams) {
  const dispatch = useAppDispatch();
  const orders = usePagedList(GetOrderHistoryDataAction, {
    payloadOf,
    pageOf,
    keyOf,
    onSuccess: ({ result }) => pageOf(result)?.entries?.forEach(endDoubtBy),
  });
  const stavioOrders = usePagedList(GetStavioOrderHistoryDataAction, {
    payloadOf: (page, filter: string) => ({ ...payloadOf(page, filter), isStavio: true }),
    pageOf,
    keyOf,
  });

  const [view, setView] = useState({ tab: params.orderTab ?? ORDERS_TAB, filter: '' });
  const { tab, filter } = view;
  const list = tab === STAVIO_TAB ? stavioOrders : orders;
  const [filters] = useLastKnown(list.first?.data.filters);

  // Without one in the parameters, the page stays at its tab.
  const { orderTab: asked = tab } = params;
  if (asked !== tab) setView({ tab: asked, filter });

  const loadFirstPage = useEffectEvent(() => void list.load(filter));
  useEffect(() => loadFirstPage(), [view]);

  useOnFocus(() => void (list.isLoaded ? list.reloadPage() : list.retry()));
  useOnWake(() => void (list.isLoaded ? list.refresh() : list.retry()));
  usePageView('/orders');

  // Only the last page is reloaded on return, and the order may be on an earlier one.
  useOnAnySuccess(GetOrderDetailsDataAction, ({ result }) => {
    const order = result?.data?.orderDetail;
    if (!order?.status) return;
    const withStatus = (row: OrderHistoryRow) =>
      row.orderId === order.orderId ? { ...row, status: order.status } : row;
    orders.update(withStatus);
    stavioOrders.update(withStatus);
  });

  function filterBy(next: string) {
    orders.reset();
    stavioOrders.reset();
    setView({ tab, filter: next });
  }

  function clearAllDataOnBack() {
    dispatch(ClearOrderHistoryDataAction());
    dispatch(ClearStavioOrderHistoryDataAction());
    void setCountFilterValue(undefined);
  }

  return { tab, filter, filters, list, filterBy, clearAllDataOnBack };
}

export type OrderPages = ReturnType<typeof useOrderHistory>['list'];
