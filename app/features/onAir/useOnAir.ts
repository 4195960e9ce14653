import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FastBuyItem } from '@/features/fastBuy/fastBuyRules';
import { useFastBuy } from '@/features/fastBuy/useFastBuy';
import { priceText } from '@/features/product/productFacts';
import { useAddToCart } from '@/features/product/useAddToCart';
import { logViewItemEvent } from '@/foundation/analytics/firebaseEvents';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { joinPresent } from '@/foundation/text';
import { useAuth } from '@/state/signInFlag';
import type { ChannelOptions, ChannelState } from './channel';
import {
  availableStock,
  firstToShow,
  onAirItem,
  pickedSkus,
  stillOffered,
  type ItemOptions,
  type OnAirItem,
} from './onAirItem';
import { missingPick, type Picks } from './picks';
import { cartLines, eventAbout, fastBuyItem, nameOf, type PurchaseOptions } from './purchase';
import { useChannel } from './useChannel';

export const NOTHING_ON_AIR = 'Stay tuned, Something exciting is coming up!';

type Place = 'LIVETV' | 'HOME';

/** Where the home card's rules differ from the page's. */
const RULES: Record<Place, ChannelOptions & ItemOptions & PurchaseOptions> = {
  LIVETV: {},
  HOME: {
    reloadsAfterEnd: true,
    prefersStavioInfo: true,
    quotesFirstSku: true,
    dividesInstalments: true,
    skipsSoldOutMembers: true,
  },
};

export type OnAir = ReturnType<typeof useOnAir>;

/** The item on air as the shopper has picked it. */
export type Selection = NonNullable<OnAir['selection']>;

/** The item on air, the shopper's picks and both ways to buy it. Draw `FastBuySheets` beside it. */
export function useOnAir(place: Place, onLoaded?: () => void) {
  const rules = RULES[place];
  const { navigate } = useNavigate();
  const { isLoggedIn } = useAuth();
  const { state, latestState, isReloading, reload } = useChannel(rules, onLoaded);
  const { phase, record } = state;
  const itemIn = ({ record, live }: ChannelState) => record && onAirItem(record, live, rules);
  const item = itemIn(state);
  const selection = useSelection(item, rules);
  const isCurrent = phase === 'ready';
  const canBuy = isCurrent && selection !== undefined && selection.stock > 0;
  useNewsOfItem(selection, phase === 'ready' ? NOTHING_ON_AIR : undefined);

  function quoted(tapped: FastBuyItem, at: ChannelState) {
    if (at.phase !== 'ready') return undefined;
    const quote = itemIn(at)?.skus.find(({ id }) => id === tapped.sku)?.quote;
    return quote && { ...tapped, ...quote };
  }

  const cart = useAddToCart();
  const fastBuy = useFastBuy({
    confirmation: { fromScreen: place, isLiveTVEntry: true, isFastBuyOrder: true },
    live: {
      shown: (tapped) => quoted(tapped, state),
      latest: (tapped) => quoted(tapped, latestState()),
      reload: () => reload({ keepsItem: true }),
    },
  });

  const reportedId = useRef<string>(undefined);
  const reportView = useEffectEvent(() => {
    if (!selection || !isCurrent || selection.shown.id === reportedId.current) return;
    const { shown } = selection;
    const price = place === 'HOME' ? shown.product.price : record?.currentPrice;
    if (place !== 'HOME' && price == null) return;
    reportedId.current = shown.id;
    logViewItemEvent(eventAbout(shown, 'LiveTv', price));
  });
  const shownId = selection?.shown.id;
  useEffect(() => reportView(), [record, shownId]);

  /** What a buy button buys at this moment. If a pick is missing: nothing, and the shopper is told. */
  function confirmPicks() {
    if (!canBuy) return undefined;
    const { item, picks, quantity } = selection;
    const missing = item.skus.length > 1 && missingPick(picks, item.isTwoLevel);
    if (!missing) return { item, wanted: { ...rules, picks, quantity } };
    showSnackbar(missing);
    return undefined;
  }

  async function addToCart() {
    const { item, wanted } = confirmPicks() ?? {};
    if (!item || !wanted) return;
    const lines = cartLines(item, wanted);
    const picked = pickedSkus(item, wanted.picks).at(-1);
    if (lines.length === 0 || !picked) return;

    const reported =
      place === 'HOME' && picked.isBundle && !item.isTwoLevel ? item.skus[0] : picked;
    const added = await cart.add(lines, eventAbout(reported, 'LiveTV', reported.product.price));
    if (added) navigate('Cart');
  }

  function buyAtOnce() {
    // The page sends a guest to sign in before it asks for a pick; the card does so afterwards.
    if (place === 'LIVETV' && !isLoggedIn) return navigate('Login');
    const { item, wanted } = confirmPicks() ?? {};
    const tapped = item && wanted && fastBuyItem(item, wanted);
    if (tapped) fastBuy.buy(tapped);
  }

  return {
    phase,
    selection,
    canBuy,
    isAdding: cart.pending,
    isReloading: isCurrent && isReloading,
    addToCart,
    buyAtOnce,
    fastBuy,
    reload,
  };
}

/** Without an item, `otherwise` is the news. */
function useNewsOfItem(
  selection: Pick<Selection, 'itemId' | 'name' | 'quote'> | undefined,
  otherwise: string | undefined,
) {
  const { itemId, name } = selection ?? {};
  const price = priceText(selection?.quote.price);
  const news = name ? joinPresent([`Now on air: ${name}`, price], ', ') : otherwise;
  useSpokenChanges(news, { when: itemId ?? news });
  // Not the price alone: a payment sheet may be open for another item.
  useSpokenChanges(price && `On air: ${price}`, { about: itemId });
}

/** Lasts for as long as the item is on air, also while another page is in front. */
interface Chosen {
  /** One of the item's SKUs: their order changes as they sell out. */
  itemId?: string;
  picks: Picks;
  /** Stays on show while the picks are incomplete. */
  shownId?: string;
  quantity: number;
}

const NOTHING_CHOSEN: Chosen = { picks: {}, quantity: 1 };

function useSelection(item: OnAirItem | undefined, options: PurchaseOptions) {
  const [held, hold] = useState(NOTHING_CHOSEN);
  if (!item) return undefined;

  const isSameItem = item.skus.some(({ id }) => id === held.itemId);
  const chosen = isSameItem ? held : { ...NOTHING_CHOSEN, itemId: item.skus[0].id };
  const picks = stillOffered(item, chosen.picks);
  const [picked] = pickedSkus(item, picks);
  const shown = picked ?? firstToShow(item, picks.option, chosen.shownId);
  const quantity = shown.id === chosen.shownId ? chosen.quantity : 1;
  // Stored, so that a pick that has sold out does not come back with new stock.
  if (chosen !== held || picks !== held.picks || shown.id !== held.shownId) {
    hold({ ...chosen, picks, shownId: shown.id, quantity });
  }

  return {
    itemId: chosen.itemId,
    item,
    picks,
    shown,
    pickedId: picked?.id,
    name: nameOf(item, shown, options),
    isBundle: picked?.isBundle === true,
    quote: picked?.quote ?? item.quote,
    stock: availableStock(item, picks),
    quantity: picked?.isBundle ? 1 : quantity,
    pick: (next: Picks) => hold((now) => ({ ...now, picks: next })),
    setQuantity: (next: number) => hold((now) => ({ ...now, quantity: next })),
  };
}
