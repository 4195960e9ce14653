import type PubNub from 'pubnub';
import { AppState } from 'react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { onNetworkChange } from '@/platform/network';
import { newUuid } from '@/platform/uuid';

export type LiveListener = (message: unknown, channel: string) => void;

const RETRY_SECONDS = 2;
/** A connection can die without a sign while the app is in front. This ends a poll that hears nothing. */
const LONGEST_POLL_SECONDS = 45;

// Subscriptions belong to this module, not to a client: they can be made before there is one,
// and they outlive it.
const listenersByChannel = new Map<string, Set<LiveListener>>();
let client: PubNub | undefined;
let newestKey: string | undefined;
let isNeeded = false;
let announceFirstClient: () => void;
const firstClient = new Promise<void>((resolve) => (announceFirstClient = resolve));

function deliver({ channel, message }: { channel: string; message: unknown }) {
  [...(listenersByChannel.get(channel) ?? [])].forEach((listener) => listener(message, channel));
}

function ownOrigin() {
  const [scheme, origin] = AppConfiguration.pubNubOrigin.split('://');
  return origin ? { origin, ssl: scheme === 'https' } : {};
}

function createClient(Sdk: typeof PubNub, subscribeKey: string) {
  return new Sdk({
    subscribeKey,
    ...ownOrigin(),
    userId: newUuid(),
    // In a browser the client otherwise forgets its channels when the network drops.
    restore: true,
    subscribeRequestTimeout: LONGEST_POLL_SECONDS,
    retryConfiguration: Sdk.LinearRetryPolicy({
      delay: RETRY_SECONDS,
      maximumRetry: Infinity,
      excluded: [Sdk.Endpoint.MessageStorage, Sdk.Endpoint.Presence],
    }),
  });
}

function takeOver(next: PubNub) {
  const previous = client;
  client = next;
  next.addListener({ message: deliver });
  if (listenersByChannel.size > 0) next.subscribe({ channels: [...listenersByChannel.keys()] });
  previous?.removeAllListeners();
  previous?.destroy();
  announceFirstClient();
}

/**
 * A connection can break unnoticed while the phone sleeps or changes networks. The new one resumes
 * after the last message received, so none is lost.
 */
function reconnect() {
  client?.disconnect();
  client?.reconnect();
}

function watchPhone() {
  AppState.addEventListener('change', (state) => state === 'active' && reconnect());
  onNetworkChange(({ isConnected }) => isConnected !== false && reconnect());
}

function startClient(subscribeKey: string) {
  import('pubnub').then(
    ({ default: Sdk }) => {
      if (subscribeKey === newestKey) takeOver(createClient(Sdk, subscribeKey));
    },
    // In a browser the SDK is a download of its own, which can fail.
    () =>
      setTimeout(
        () => subscribeKey === newestKey && startClient(subscribeKey),
        RETRY_SECONDS * 1000,
      ),
  );
}

/**
 * Connects as soon as anybody subscribes, because loading the SDK would delay the first page.
 * A running client is replaced by one that takes over its subscriptions.
 */
export function connectRealtime(subscribeKey: string) {
  newestKey = subscribeKey;
  if (isNeeded) startClient(subscribeKey);
}

function needClient() {
  if (isNeeded) return;
  isNeeded = true;
  watchPhone();
  if (newestKey) startClient(newestKey);
}

/**
 * Tells of every message on the channels, until the returned function is called.
 * A channel stays subscribed for as long as anybody listens to it.
 */
export function listenToChannels(channels: readonly string[], onMessage: LiveListener) {
  // A function of its own, so that one handler can be registered twice and removed once.
  const listener: LiveListener = (message, channel) => onMessage(message, channel);
  const names = [...new Set(channels)];

  const added = names.filter((name) => !listenersByChannel.has(name));
  added.forEach((name) => listenersByChannel.set(name, new Set()));
  names.forEach((name) => listenersByChannel.get(name)?.add(listener));
  if (added.length > 0) {
    needClient();
    client?.subscribe({ channels: added });
  }

  return () => {
    names.forEach((name) => listenersByChannel.get(name)?.delete(listener));
    // Left a moment later, so that a list that swaps its rows keeps the channels that stay.
    void Promise.resolve().then(leaveUnusedChannels);
  };
}

function leaveUnusedChannels() {
  const unused = [...listenersByChannel].filter(([, all]) => all.size === 0).map(([name]) => name);
  unused.forEach((name) => listenersByChannel.delete(name));
  if (unused.length > 0) client?.unsubscribe({ channels: unused });
}

/** The newest stored message of a channel; nothing when there is none or it cannot be had. */
export async function fetchLatestMessage(channel: string): Promise<unknown> {
  needClient();
  await firstClient;
  const history = await client?.fetchMessages({ channels: [channel], count: 1 }).catch(() => {});
  return Object.values(history?.channels ?? {})[0]?.at(-1)?.message;
}
