import type { AuctionDetailData } from '@/foundation/records/auction';
import { followAuction, recordOf, reloadAuction } from './liveFeeds';

const record = (productName: string) => ({ data: { productName } }) as unknown as AuctionDetailData;

let answers: ((record?: AuctionDetailData) => void)[];
const load = () => new Promise<AuctionDetailData | undefined>((answer) => answers.push(answer));

let stop: () => void;
beforeEach(() => {
  jest.useFakeTimers();
  answers = [];
  stop = followAuction('7', () => {});
});
afterEach(() => {
  stop();
  jest.useRealTimers();
});
const settle = () => jest.advanceTimersByTimeAsync(0);

it('answers a reload with the first record requested after it, however many follow', async () => {
  const onLoaded = jest.fn();
  void reloadAuction('7', load);
  await settle();
  void reloadAuction('7', load).then(onLoaded);
  answers[0]?.(record('old'));
  await settle();
  expect(onLoaded).not.toHaveBeenCalled();

  void reloadAuction('7', load);
  void reloadAuction('7', load);
  answers[1]?.(record('new'));
  await settle();
  expect(onLoaded).toHaveBeenCalled();
  expect(recordOf('7')).toMatchObject(record('new'));
  expect(answers).toHaveLength(3);
});

it('does not wait for a request that hangs', async () => {
  void reloadAuction('7', load);
  await settle();
  void reloadAuction('7', load);
  await jest.advanceTimersByTimeAsync(5000);
  answers[1]?.(record('new'));
  await settle();
  answers[0]?.(record('old'));
  await settle();
  expect(recordOf('7')).toMatchObject(record('new'));
});
