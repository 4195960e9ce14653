import type { LiveTv } from '@/foundation/records/liveTv';
import { withMessage, type LiveMessage, type LiveValues } from './liveValues';

const ENDED = 11;

/** What one screen knows of the item on air. */
export interface ChannelState {
  /**
   * `loading`: the record, if there is one, is out of date. It stays only so that the card keeps
   * its height.
   */
  phase: 'loading' | 'ready' | 'failed';
  /** Absent while nothing is on air. */
  record?: LiveTv;
  live?: LiveValues;
  /** While the record is being requested: the messages since, which may be newer than the response. */
  backlog?: LiveMessage[];
}

/** `request` replaces the request under way, if there is one; `abort` only drops it. */
export interface Transition {
  state: ChannelState;
  effect?: 'request' | 'abort';
}

export interface ChannelOptions {
  /** Ask for the record as soon as the item has ended, instead of waiting for the next message. */
  reloadsAfterEnd?: boolean;
  /** Messages carry the instalment offer in two forms. */
  prefersStavioInfo?: boolean;
}

const isAbout = (record: LiveTv | undefined, { productID }: LiveMessage) =>
  record?.productIDs?.some((id) => String(id) === String(productID)) === true;

export function onMessage(
  state: ChannelState,
  event: unknown,
  options: ChannelOptions,
): Transition {
  if (typeof event !== 'object' || event === null) return { state };
  const message: LiveMessage = event;
  if (message.auction) return { state };
  if (Number(message.status) === ENDED) return onEnd(state, message, options);

  const backlog = state.backlog && [...state.backlog, message];
  if (isAbout(state.record, message)) {
    const live = withMessage(state.live, message, options.prefersStavioInfo);
    return { state: { ...state, live, backlog } };
  }
  const phase = message.productID ? 'loading' : state.phase;
  // On a slow network, a new request for each message would never let one finish.
  return { state: { ...state, phase, backlog }, effect: backlog ? undefined : 'request' };
}

function onEnd(state: ChannelState, message: LiveMessage, options: ChannelOptions): Transition {
  const isOtherItem = state.record && message.productID && !isAbout(state.record, message);
  if (isOtherItem) return { state, effect: 'request' };
  return { state: { phase: 'ready' }, effect: options.reloadsAfterEnd ? 'request' : 'abort' };
}

export function onRecord(
  { backlog = [] }: ChannelState,
  arrived: LiveTv | undefined,
  options: ChannelOptions,
): Transition {
  const record = arrived?.products?.length ? arrived : undefined;
  const live = backlog
    .filter((message) => isAbout(record, message))
    .reduce<LiveValues | undefined>(
      (held, message) => withMessage(held, message, options.prefersStavioInfo),
      undefined,
    );
  const last = backlog.at(-1);
  const isOvertaken = Boolean(last?.productID) && !isAbout(record, last ?? {});
  return isOvertaken
    ? { state: { phase: 'loading', record }, effect: 'request' }
    : { state: { phase: 'ready', record, live } };
}
