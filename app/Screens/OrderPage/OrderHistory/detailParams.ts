import type { OrderDetailsParams } from '@/foundation/navigation/params/orders';
import type { OrderHistoryRow } from '@/foundation/records/orders';
import { showOrderDate } from '../orderStatus';

export const detailParamsOf = (
  { id, orderId, date, status, isStavio }: OrderHistoryRow,
  filter: string,
): OrderDetailsParams => ({
  id,
  orderID: orderId,
  orderDate: showOrderDate(date),
  orderItemType: {
    orderType: isStavio ? 'Stavio' : '',
    orderStatus: status === 'DLDV' || status === 'DLVD' ? 'Paid on' : 'Due On',
  },
  filterSelectedValue: filter,
});
