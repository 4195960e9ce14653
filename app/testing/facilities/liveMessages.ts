/* The publish/subscribe service and its SDK, in memory. */
import { act } from 'react';

type Listener = { message(event: { channel: string; message: unknown }): void };
type Channels = { channels: string[] };

const running = new Set<PubNubClient>();
const lastMessages = new Map<string, unknown>();

export class PubNubClient {
  static Endpoint = {};
  static LinearRetryPolicy = () => ({});

  readonly options: { subscribeKey: string; userId: string };
  readonly channels = new Set<string>();
  readonly listeners = new Set<Listener>();
  private missed: (() => void)[] | undefined;

  constructor(options: PubNubClient['options']) {
    this.options = options;
    running.add(this);
  }

  addListener = (listener: Listener) => this.listeners.add(listener);
  removeAllListeners = () => this.listeners.clear();
  subscribe = ({ channels }: Channels) => channels.forEach((name) => this.channels.add(name));
  unsubscribe = ({ channels }: Channels) => channels.forEach((name) => this.channels.delete(name));
  destroy = () => running.delete(this);
  disconnect = () => {};

  reconnect = () => {
    const { missed } = this;
    this.missed = undefined;
    missed?.forEach((deliver) => deliver());
  };

  /** Loses the connection without a sign. */
  lose = () => {
    this.missed = [];
  };

  deliver(event: { channel: string; message: unknown }) {
    const deliver = () => this.listeners.forEach((listener) => listener.message(event));
    if (this.missed) this.missed.push(deliver);
    else deliver();
  }

  async fetchMessages({ channels }: Channels) {
    const stored = channels.filter((name) => lastMessages.has(name));
    const histories = stored.map((name) => [name, [{ message: lastMessages.get(name) }]]);
    return { channels: Object.fromEntries(histories) };
  }
}

/** The clients that have been started and not stopped. */
export const runningLiveClients = () => [...running];

export const subscribedChannels = () =>
  runningLiveClients().flatMap(({ channels }) => [...channels]);

/** Delivers a message to the channel's subscribers and keeps it as the channel's history. */
export function deliverLive(channel: string, message: unknown) {
  lastMessages.set(channel, message);
  for (const client of running) {
    if (client.channels.has(channel)) client.deliver({ channel, message });
  }
}

export async function publishLive(channel: string, message: unknown) {
  await act(async () => deliverLive(channel, message));
}

export const forgetLiveMessages = () => lastMessages.clear();
