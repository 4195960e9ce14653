import { renderHook, waitFor } from '@testing-library/react-native';
import { changeAppState } from '@/testing/facilities/appState';
import {
  publishLive,
  runningLiveClients,
  subscribedChannels,
} from '@/testing/facilities/liveMessages';
import { setConnected } from '@/testing/facilities/network';
import { openShop } from '@/testing/openShop';
import { connectRealtime, fetchLatestMessage, listenToChannels } from './realtime';
import { useLiveMessages } from './useLiveMessages';

const runningKeys = () => runningLiveClients().map(({ options }) => options.subscribeKey);

async function connect(subscribeKey: string) {
  connectRealtime(subscribeKey);
  void fetchLatestMessage('any');
  await waitFor(() => expect(runningKeys()).toEqual([subscribeKey]));
}

test('the client starts once somebody needs it, and serves what was asked before', async () => {
  connectRealtime('first');
  await publishLive('ring', { bid: 4 });
  expect(runningKeys()).toEqual([]);

  const latest = fetchLatestMessage('ring');
  const heard = jest.fn();
  const stop = listenToChannels(['ring'], heard);
  await waitFor(() => expect(subscribedChannels()).toEqual(['ring']));
  await publishLive('ring', { bid: 5 });

  expect(await latest).toEqual({ bid: 4 });
  expect(heard.mock.calls).toEqual([[{ bid: 5 }, 'ring']]);
  stop();
});

test('a new client takes over the subscriptions and listeners, and the old one stops', async () => {
  await connect('old');
  const [old] = runningLiveClients();
  const heard = jest.fn();
  const stop = listenToChannels(['tv'], heard);

  connectRealtime('overtaken');
  await connect('new');
  await publishLive('tv', 'price');

  expect(heard).toHaveBeenCalledTimes(1);
  expect(runningLiveClients()[0]?.options.userId).not.toBe(old?.options.userId);
  stop();
  await waitFor(() => expect(subscribedChannels()).toEqual([]));
});

test('a channel stays while anybody listens, and each hears only its own', async () => {
  await connect('shared');
  const [list, detail] = [jest.fn(), jest.fn()];
  const stopList = listenToChannels(['ring', 'watch'], list);
  const stopDetail = listenToChannels(['ring'], detail);
  await publishLive('watch', 1);

  stopList();
  stopList();
  await waitFor(() => expect(subscribedChannels()).toEqual(['ring']));
  await publishLive('ring', 2);

  expect(list.mock.calls).toEqual([[1, 'watch']]);
  expect(detail.mock.calls).toEqual([[2, 'ring']]);
  stopDetail();
});

test('a list that swaps its rows keeps the channels that stay, and hears with its newest handler', async () => {
  await connect('hook');
  const unsubscribe = jest.spyOn(runningLiveClients()[0]!, 'unsubscribe');
  const heard: string[] = [];
  const list = await renderHook(
    ({ rows }: { rows: string[] }) => useLiveMessages(rows, () => heard.push(rows.join())),
    { initialProps: { rows: ['a', 'b'] } },
  );

  await list.rerender({ rows: ['b', 'c'] });
  await publishLive('b', {});
  expect(heard).toEqual(['b,c']);
  expect(unsubscribe.mock.calls).toEqual([[{ channels: ['a'] }]]);

  await list.unmount();
  expect(subscribedChannels()).toEqual([]);
});

test.each([
  ['the app wakes', () => changeAppState('active')],
  ['the network changes', () => setConnected(true)],
])('a connection that died without a sign is renewed when %s', async (_cause, happens) => {
  await connect('dead');
  const heard = jest.fn();
  const stop = listenToChannels(['ring'], heard);
  runningLiveClients()[0]!.lose();
  await publishLive('ring', { bid: 7 });
  expect(heard).not.toHaveBeenCalled();

  await happens();
  await publishLive('ring', { bid: 8 });
  expect(heard.mock.calls).toEqual([
    [{ bid: 7 }, 'ring'],
    [{ bid: 8 }, 'ring'],
  ]);
  stop();
});

test('a history that is empty or cannot be had gives nothing', async () => {
  await connect('history');
  expect(await fetchLatestMessage('quiet')).toBeUndefined();

  jest.spyOn(runningLiveClients()[0]!, 'fetchMessages').mockRejectedValue(new Error('offline'));
  expect(await fetchLatestMessage('quiet')).toBeUndefined();
});

test('what the local shop publishes reaches the listeners', async () => {
  const { shopState } = await openShop();
  await connect('shop');
  const heard = jest.fn();
  const stop = listenToChannels(['ring'], heard);

  shopState.channels.publish('ring', { bid: 6 });
  await waitFor(() => expect(heard).toHaveBeenCalledWith({ bid: 6 }, 'ring'));
  stop();
});
