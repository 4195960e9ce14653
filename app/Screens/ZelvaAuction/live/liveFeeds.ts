/* The live updates of every auction on show, kept outside React so that reloads and recycled cards miss none. */
import type { AuctionLiveMessage, AuctionLiveUpdate } from '@/foundation/records/auction';
import { fetchLatestMessage, listenToChannels } from '@/platform/realtime/realtime';
import { hasAmount, isBehind, stageOf } from './standing';

interface Feed {
  /** The latest update of each leader, oldest first: enough to tell the viewer's own last bid. */
  updates: readonly AuctionLiveUpdate[];
  listeners: Set<() => void>;
  hasCaughtUp: boolean;
}

const NO_UPDATES: Feed['updates'] = [];
const feeds = new Map<string, Feed>();

/** Replaced whenever a feed opens or closes, so that a whole page is one subscribe call. */
let stopListening: (() => void) | undefined;
let isSyncPending = false;

export const updatesOf = (auctionId: string) => feeds.get(auctionId)?.updates ?? NO_UPDATES;

function updatesIn(message: unknown, auctionId: string) {
  const { auction }: Partial<AuctionLiveMessage> = Object(message);
  if (!Array.isArray(auction)) return [];
  return auction.filter((update) => String(update?._id) === auctionId);
}

function record(feed: Feed, update: AuctionLiveUpdate) {
  const latest = feed.updates.at(-1);
  if (latest && isBehind(stageOf(update), stageOf(latest))) return;
  const isReplaced = (earlier: AuctionLiveUpdate) =>
    earlier.bestBid?.customer === update.bestBid?.customer &&
    (hasAmount(update) || !hasAmount(earlier));
  feed.updates = [...feed.updates.filter((earlier) => !isReplaced(earlier)), update];
  [...feed.listeners].forEach((listener) => listener());
}

function receive(message: unknown, auctionId: string) {
  const feed = feeds.get(auctionId);
  if (feed) updatesIn(message, auctionId).forEach((update) => record(feed, update));
}

function syncChannels() {
  if (isSyncPending) return;
  isSyncPending = true;
  void Promise.resolve().then(() => {
    isSyncPending = false;
    feeds.forEach((feed, auctionId) => feed.listeners.size === 0 && feeds.delete(auctionId));
    const stopFormer = stopListening;
    stopListening = listenToChannels([...feeds.keys()], receive);
    stopFormer?.();
  });
}

/** Keeps an auction's channel subscribed and reports its updates, until the result is called. */
export function followAuction(auctionId: string, onUpdate: () => void) {
  const feed = feeds.get(auctionId) ?? {
    updates: NO_UPDATES,
    listeners: new Set(),
    hasCaughtUp: false,
  };
  if (!feeds.has(auctionId)) syncChannels();
  feeds.set(auctionId, feed);
  feed.listeners.add(onUpdate);

  return () => {
    feed.listeners.delete(onUpdate);
    if (feed.listeners.size === 0) syncChannels();
  };
}

/** Fetches the stored message once, for a bid that fell between the response and the subscription. */
export async function catchUp(auctionId: string) {
  const feed = feeds.get(auctionId);
  if (!feed || feed.hasCaughtUp) return;
  feed.hasCaughtUp = true;
  const stored = updatesIn(await fetchLatestMessage(auctionId), auctionId).at(-1);
  const live = feed.updates.at(-1);
  if (stored && (!live || isBehind(stageOf(live), stageOf(stored)))) record(feed, stored);
}
