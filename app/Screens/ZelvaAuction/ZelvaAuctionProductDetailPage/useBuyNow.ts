import { Keyboard } from 'react-native';
import { useSheet } from '@/components/overlays/useSheet';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { messageOf } from '@/foundation/messageOf';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import { toDollars } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { AuctionItemDetail } from '@/foundation/records/auction';
import { ZABuyItNowAction } from '@/state/actions/auctions';
import { usePurchase } from '@/state/usePurchase';
import type { Lot } from '../bidding/bidRules';
import type { Viewer } from '../bidding/useViewer';

/** The price of "Buy Now", while there are pieces left for it. */
export function buyNowPriceOf({ buyitnowprice, unscheduledCount }: AuctionItemDetail) {
  const price = toDollars(buyitnowprice);
  return price > 0 && Number(unscheduledCount) > 0 ? price : undefined;
}

/** `onSettled` follows every attempt that was sent: the pieces left may have changed. */
export function useBuyNow(onSettled: () => void) {
  const { isInFront } = useNavigate();
  const sheet = useSheet<{ isBought: boolean; message: string }>();
  const isMounted = useIsMounted();

  function show(isBought: boolean, message: string) {
    if (isMounted() && isInFront()) sheet.open({ isBought, message });
    else showPurchaseMessage(message);
  }

  const purchase = usePurchase(ZABuyItNowAction, { showRefusal: (text) => show(false, text) });

  async function buy(lot: Lot, bidPrice: number, { firstName }: Viewer) {
    Keyboard.dismiss();
    const outcome = await purchase.send({
      customerName: firstName,
      stockCode: lot.sku,
      auctionCode: lot.auctionId,
      bidPrice,
    });
    if (outcome.kind === 'placed') {
      show(true, messageOf(outcome.result) ?? 'The item is in your auction cart.');
    }
    if (outcome.kind !== 'ignored' && isMounted()) onSettled();
  }

  return { buy, pending: purchase.pending, sheet };
}
