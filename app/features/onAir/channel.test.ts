/*
 * Checks the channel's two transitions, `onMessage` and `onRecord`, as plain functions: a state
 * and an input go in, the next state and perhaps an effect come out. Nothing is sent, so a test
 * plays the response itself by handing a record to `onRecord`. The cases start from `ready`, which
 * holds item 1, or from `waiting`, whose backlog marks a request under way.
 */
import type { LiveTv } from '@/foundation/records/liveTv';
import { onMessage, onRecord, type ChannelState } from './channel';

const recordOf = (ID: string) => ({ products: [{ ID }], productIDs: [ID] }) as LiveTv;
const ready: ChannelState = { phase: 'ready', record: recordOf('1') };

// The third event would request another record if its `auction` were not tested before its status.
test.each([[null], ['text'], [{ auction: [{}], productID: '2', status: 11 }]])(
  '%j changes nothing',
  (event) => expect(onMessage(ready, event, {})).toEqual({ state: ready }),
);

test('a message about the item needs no request, also where its id is a number', () => {
  const { state, effect } = onMessage(ready, { productID: 1, currentPrice: 9 }, {});
  expect([state.phase, state.live?.price, effect]).toEqual(['ready', 9, undefined]);
});

test("another item's price is never laid over this one", () => {
  const { state, effect } = onMessage(ready, { productID: '2', currentPrice: 9 }, {});
  expect([state.phase, state.live, effect]).toEqual(['loading', undefined, 'request']);
});

// `stavioInfo` names no amount here, so the preferred offer takes its count of 5 from there and
// still falls back to the 5 of `emiPrice`.
test('the home card prefers `stavioInfo`', () => {
  const message = {
    productID: '1',
    stavio: { emiCount: 2, emiPrice: 5 },
    stavioInfo: { installmentsNumber: 5 },
  };
  const offer = (prefersStavioInfo: boolean) => {
    const { live } = onMessage(ready, message, { prefersStavioInfo }).state;
    return [live?.instalmentCount, live?.instalmentAmount];
  };
  expect([offer(false), offer(true)]).toEqual([
    [2, 5],
    [5, 5],
  ]);
});

// An end without an id counts as that of the item on air.
test.each([
  [{ status: 11, productID: '1' }, false, undefined, 'abort'],
  [{ status: '11' }, true, undefined, 'request'],
  [{ status: 11, productID: '2' }, false, ready.record, 'request'],
])('the end %j, reloading after it: %p', (message, reloadsAfterEnd, record, effect) => {
  const next = onMessage(ready, message, { reloadsAfterEnd });
  expect([next.state.record, next.effect]).toEqual([record, effect]);
});

describe('while the record is requested', () => {
  const waiting: ChannelState = { ...ready, phase: 'loading', live: { price: 1 }, backlog: [] };

  test('a message waits for the response, and then holds over it', () => {
    const during = onMessage(waiting, { productID: '2', currentPrice: 9 }, {});
    const after = onRecord(during.state, recordOf('2'), {});
    expect([during.effect, after.effect]).toEqual([undefined, undefined]);
    expect(after.state).toMatchObject({ phase: 'ready', live: { price: 9 } });
  });

  // The second request starts without a backlog, so its response is accepted even though it is
  // still item 2.
  test('a response that a message has overtaken is requested once more, and only once', () => {
    const during = onMessage(waiting, { productID: '3' }, {});
    const after = onRecord(during.state, recordOf('2'), {});
    expect([after.state.phase, after.effect]).toEqual(['loading', 'request']);
    expect(onRecord(after.state, recordOf('2'), {})).toEqual({
      state: { phase: 'ready', record: recordOf('2') },
    });
  });
});
