import { useState } from 'react';
import { sumCents } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { BidHistoryRow } from '@/foundation/records/auction';
import { bidHistorySelection } from '@/foundation/storage/selections';
import { BidHistoryAction } from '@/state/actions/auctions';
import { AuctionCartPlaceOrderAPIAction } from '@/state/actions/cart';
import { useOnAnySuccess } from '@/state/listening';
import { useRequest } from '@/state/useRequest';
import { pageContentOf } from '../lists/listQuery';
import { dataOf } from '../lists/listSources';
import { useNumberedPages, type Paged } from '../lists/useNumberedPages';
import { reconciled, toggled } from './bidHistoryRules';

const UNFILTERED = { perPageProduct: 20, timeFilter: 0, statusFilter: 'Bid%20Status' };

export function useBidHistory() {
  const { navigate } = useNavigate();
  const { send } = useRequest(BidHistoryAction);
  // Stored, but never read back: its rows may have been paid since.
  const [selection, setSelection] = useState<BidHistoryRow[]>([]);

  async function fetchPage({ page }: Paged) {
    const data = dataOf(await send({ page, ...UNFILTERED }));
    return data && pageContentOf(data.bidHistory, data.totalPages);
  }

  const list = useNumberedPages({
    fetchPage,
    start: { page: 0 },
    isPersonal: true,
  });
  useOnWake(list.reload);
  const rows = list.content?.rows;

  const [reconciledWith, setReconciledWith] = useState(rows);
  if (rows !== reconciledWith) {
    setReconciledWith(rows);
    setSelection(rows ? reconciled(selection, rows) : []);
  }

  // The reload after a payment sees only one page, and would leave paid rows ticked on the others.
  useOnAnySuccess(AuctionCartPlaceOrderAPIAction, () => setSelection([]));

  function toggleProductSelection(row: BidHistoryRow) {
    const next = toggled(selection, rows ?? [], row);
    setSelection(next);
    bidHistorySelection.set(next).catch(() => {});
  }

  function refresh() {
    setSelection([]);
    list.refresh({ page: 0 });
  }

  function proceed() {
    navigate('PaymentOrder', {
      cartType: 'auction',
      selectedData: selection,
      screen: 'ZelvaAuctionBidHistoryPage',
    });
  }

  const total = sumCents(selection.map(({ bidPrice }) => bidPrice)) / 100;
  return { list, selection, total, toggleProductSelection, refresh, proceed };
}
