import { Keyboard } from 'react-native';
import { useSheet } from '@/components/overlays/useSheet';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { messageOf } from '@/foundation/messageOf';
import { hidePurchaseMessage, showPurchaseMessage } from '@/foundation/messages/messages';
import { toDollars } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { AuctionItemDetail } from '@/foundation/records/auction';
import { asText } from '@/foundation/text';
import { ZABuyItNowAction } from '@/state/actions/auctions';
import { GetAuctionCartlist } from '@/state/actions/cart';
import { usePurchase } from '@/state/usePurchase';
import { useRequest } from '@/state/useRequest';
import type { Lot } from '../bidding/bidRules';
import type { Viewer } from '../bidding/useViewer';

/** The price of "Buy Now", while there are pieces left for it. */
export function buyNowPriceOf({ buyitnowprice, unscheduledCount }: AuctionItemDetail) {
  const price = toDollars(buyitnowprice);
  return price > 0 && Number(unscheduledCount) > 0 ? price : undefined;
}

export type BuyNowResult =
  | { kind: 'refused'; message: string }
  /** `another` is what the shopper may want to buy after that. */
  | { kind: 'bought' | 'inDoubt'; message: string; another?: { price: number; buy: () => void } };

const BOUGHT =
  'You have already bought this item. Until it is paid, you find it in your auction cart.';

const subjectOf = ({ auctionCode }: { auctionCode: string }) => `auction ${auctionCode}`;

/** `onSettled` follows every attempt that was sent: the pieces left may have changed. */
export function useBuyNow(auctionId: string, onSettled: () => void) {
  const { isInFront } = useNavigate();
  const sheet = useSheet<BuyNowResult>();
  const isMounted = useIsMounted();
  const cart = useRequest(GetAuctionCartlist);
  const unpaid = cart.result?.data && (cart.result.data.products ?? []);

  function open(result: BuyNowResult) {
    sheet.open(result);
    cart.reset();
    if (result.kind !== 'refused') void cart.send();
  }

  function show(result: BuyNowResult) {
    if (isMounted() && isInFront()) open(result);
    else showPurchaseMessage(result.message);
  }

  const purchase = usePurchase(ZABuyItNowAction, {
    subjectOf,
    showRefusal: (message) => show({ kind: 'refused', message }),
    showDoubt: (message) => show({ kind: 'inDoubt', message }),
  });

  function buy(lot: Lot, price: number, viewer: Viewer) {
    Keyboard.dismiss();
    const another = { price, buy: () => void place(lot, price, viewer) };
    const subject = subjectOf({ auctionCode: lot.auctionId });
    const isInDoubt = purchase.mayBeBought(subject);
    if (!isInDoubt && !purchase.wasBought(subject)) return another.buy();
    // The sheet says it from now on.
    hidePurchaseMessage();
    open(
      isInDoubt
        ? { kind: 'inDoubt', message: AlertMessage.BuyNowUnconfirmed, another }
        : { kind: 'bought', message: BOUGHT, another },
    );
  }

  async function place(lot: Lot, bidPrice: number, { firstName }: Viewer) {
    sheet.close();
    const outcome = await purchase.send({
      customerName: firstName,
      stockCode: lot.sku,
      auctionCode: lot.auctionId,
      bidPrice,
    });
    if (outcome.kind === 'placed') {
      const message = messageOf(outcome.result) ?? 'The item is in your auction cart.';
      show({ kind: 'bought', message });
    }
    if (outcome.kind !== 'ignored' && isMounted()) onSettled();
  }

  return {
    buy,
    pending: purchase.pending,
    sheet,
    /** Auto Pay charges at once. Then the auction cart holds only what else is to be paid. */
    isOwed: !unpaid || unpaid.some((line) => asText(line.auctionId) === auctionId),
    isLookingForPayment: cart.pending,
  };
}
