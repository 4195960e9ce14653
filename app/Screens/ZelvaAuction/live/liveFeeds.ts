/* What is known of every auction on show, kept outside React so that reloads and recycled cards miss nothing. */
import type {
  AuctionDetailData,
  AuctionLiveMessage,
  AuctionLiveUpdate,
} from '@/foundation/records/auction';
import { fetchLatestMessage, listenToChannels } from '@/platform/realtime/realtime';
import { nextMoment } from './moments';
import { isBehind, newsOfMessage, newsOfRecord, type News } from './standing';

interface LoadedRecord extends AuctionDetailData {
  requestedAt: number;
}

/** Called at every change, with the live message if that was the cause. */
type FeedListener = (message?: News) => void;

interface Feed {
  /** The latest news of each leader, oldest first: enough to tell the viewer's own last bid. */
  news: readonly News[];
  record?: LoadedRecord;
  /** The customer of whom a row has told that they have bid. A detail record doesn't. */
  bidder?: string;
  /** By customer: the latest maximum that a live message has told. Records leave it out. */
  ceilings: Map<string, number>;
  listeners: Set<FeedListener>;
  hasCaughtUp?: true;
  /** The request for its record that is under way or was the last one, and the one to follow. */
  loading?: Promise<void>;
  nextLoad?: Promise<void>;
}

const NO_NEWS: Feed['news'] = [];
const feeds = new Map<string, Feed>();

/** Replaced whenever a feed opens or closes, so that a whole page is one subscribe call. */
let stopListening: (() => void) | undefined;
let isSyncPending = false;

export const newsOf = (auctionId: string) => feeds.get(auctionId)?.news ?? NO_NEWS;
export const recordOf = (auctionId: string) => feeds.get(auctionId)?.record;
export const bidderOf = (auctionId: string) => feeds.get(auctionId)?.bidder;
export const ceilingOf = (auctionId: string, customerNo: string) =>
  feeds.get(auctionId)?.ceilings.get(customerNo);

function updatesIn(message: unknown, auctionId: string) {
  const { auction }: Partial<AuctionLiveMessage> = Object(message);
  if (!Array.isArray(auction)) return [];
  return auction.filter((update) => String(update?._id) === auctionId);
}

function read(update: AuctionLiveUpdate, feed: Feed) {
  const news = newsOfMessage(update, nextMoment());
  if (news.leader && news.ceiling) feed.ceilings.set(news.leader, news.ceiling);
  return news;
}

function add(feed: Feed, news: News) {
  const latest = feed.news.at(-1);
  if (latest && isBehind(news, latest)) return;
  const isReplaced = (earlier: News) =>
    earlier.leader === news.leader &&
    (news.currentBid !== undefined || earlier.currentBid === undefined);
  feed.news = [...feed.news.filter((earlier) => !isReplaced(earlier)), news];
}

const notify = (feed: Feed, message?: News) =>
  [...feed.listeners].forEach((listener) => listener(message));

function receive(message: unknown, auctionId: string) {
  const feed = feeds.get(auctionId);
  if (!feed) return;
  for (const update of updatesIn(message, auctionId)) {
    const news = read(update, feed);
    add(feed, news);
    notify(feed, news);
  }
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

/** Keeps an auction's channel subscribed and reports its changes, until the result is called. */
export function followAuction(auctionId: string, onChange: FeedListener) {
  const feed = feeds.get(auctionId) ?? { news: NO_NEWS, ceilings: new Map(), listeners: new Set() };
  if (!feeds.has(auctionId)) syncChannels();
  feeds.set(auctionId, feed);
  feed.listeners.add(onChange);

  return () => {
    feed.listeners.delete(onChange);
    if (feed.listeners.size === 0) syncChannels();
  };
}

export function noteBidder(auctionId: string, customerNo: string) {
  const feed = feeds.get(auctionId);
  if (!feed || feed.bidder === customerNo) return;
  feed.bidder = customerNo;
  notify(feed);
}

/** Whether a rival is known to lead an auction with more than the viewer has bid. */
export const isOvertaken = (auctionId: string, amount: number, viewer: string) =>
  newsOf(auctionId).some(
    ({ leader = viewer, currentBid = 0 }) => leader !== viewer && currentBid > amount,
  );

/** Whether the viewer's bid is known to have been placed, even if its response was lost. */
export const isPlaced = (auctionId: string, amount: number, viewer: string) =>
  newsOf(auctionId).some(({ leader, currentBid }) => leader === viewer && currentBid === amount);

/** Whether bidding is known to have come to an amount, whoever leads. */
export const hasReached = (auctionId: string, amount: number) =>
  newsOf(auctionId).some(({ currentBid = 0 }) => currentBid >= amount);

/** Fetches the stored message once, for a bid that fell between the response and the subscription. */
export async function catchUp(auctionId: string) {
  const feed = feeds.get(auctionId);
  if (!feed || feed.hasCaughtUp) return;
  feed.hasCaughtUp = true;
  const stored = updatesIn(await fetchLatestMessage(auctionId), auctionId).at(-1);
  if (!stored) return;
  const news = read(stored, feed);
  const live = feed.news.at(-1);
  if (live && !isBehind(live, news)) return;
  add(feed, news);
  notify(feed, news);
}

/** Shows a detail response on the auction's page and on its cards. */
export function takeRecord(auctionId: string, record: LoadedRecord) {
  const feed = feeds.get(auctionId);
  if (!feed || record.requestedAt < (feed.record?.requestedAt ?? 0)) return;
  feed.record = record;
  add(feed, newsOfRecord(record.data, record.requestedAt));
  notify(feed);
}

/** Then the connection has probably died, and another request finds a new one. */
const HANGS_AFTER_MS = 5000;

type LoadRecord = () => Promise<AuctionDetailData | undefined>;

/**
 * Loads an auction's record, one request at a time: replacing it at every bid would show none for as
 * long as bids keep coming. Resolves with the first record that was requested after the call.
 */
export async function reloadAuction(auctionId: string, load: LoadRecord) {
  const feed = feeds.get(auctionId);
  if (!feed) return;
  feed.nextLoad ??= loadNext(feed, auctionId, load);
  await feed.nextLoad;
}

async function loadNext(feed: Feed, auctionId: string, load: LoadRecord) {
  const hangs = new Promise((resolve) => setTimeout(resolve, HANGS_AFTER_MS));
  await Promise.race([feed.loading, hangs]);
  feed.loading = feed.nextLoad;
  feed.nextLoad = undefined;
  const requestedAt = nextMoment();
  const loaded = await load();
  if (loaded) takeRecord(auctionId, { ...loaded, requestedAt });
}
