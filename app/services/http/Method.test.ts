/*
 * Pins down what callers get back from the back end's `Method` and the four partner clients when a
 * stubbed shop answers, refuses, drops or stalls. It covers the numeric result code, the `problem`
 * that describes a failure in one form for every client, the headers sent, what is kept out of
 * results and traces, and the time limits. Many codes differ by verb or partner, so the tables
 * spell them out; the order of the columns follows the order of the lists that send the calls.
 */
import { AppConfiguration } from '@/foundation/configuration';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { ResultEnvelope } from '@/foundation/resultEnvelope';
import { APIContants } from '@/state/actionTypes';
import { told } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { freezeTimers } from '@/testing/timers';
import { APIService } from '../api/APIService';
import { Method } from './Method';
import { AddressValidationMethod, DYMethod, TurnToMethod, YotPoMethod } from './partnerClients';

const path = '/api/v1/anything';
/**
 * Holds two different messages, so a result shows which of them was read.
 */
const body = { message: 'No.', data: { errorMessage: 'Not this one.' }, requestId: 'r1' };
const responseOf = (status: number) => ({ status, data: body });
const failure = (status: number) => ({
  message: `Request failed with status code ${status}`,
  response: responseOf(status),
});

/**
 * `Object.values` keeps this order, so each expected array below reads POST, GET, PUT, DELETE.
 */
const verbs = {
  POST: () => Method.dataPost(path, {}),
  GET: () => Method.dataGet(path),
  PUT: () => Method.dataPut(path),
  DELETE: () => Method.dataDelete(path, {}),
};

/** Tells by its key whether the call resolved or rejected. */
const outcomeOf = (call: Promise<ResultEnvelope>) =>
  call.then(
    ({ problem, ...envelope }) => ({ resolved: envelope }),
    ({ problem, ...envelope }: ResultEnvelope) => ({ rejected: envelope }),
  );
const resolves = (status: number, result: unknown) => ({ resolved: { status, result } });
const rejects = (status: number, error: unknown) => ({ rejected: { status, error } });

describe('result codes of the back end', () => {
  // The same outcome for all four verbs.
  const all = <Outcome>(outcome: Outcome) => [outcome, outcome, outcome, outcome];
  // POST rejects with the message text, the other three with the failure itself. `orFailure(6, 11,
  // 429)` gives POST code 11 and the rest code 6.
  const orFailure = (code: number, postCode: number, status: number) => [
    rejects(postCode, 'No.'),
    ...all(rejects(code, failure(status))).slice(1),
  ];

  // `.with(index, …)` replaces one verb's entry: index 1 is GET, as for 401 and 500, and index 0
  // is POST, as for 403. For 400, three verbs reject with code 13 and the whole response, while
  // DELETE rejects with code 3 and the inner `errorMessage`.
  it.each([
    [200, all(resolves(1, responseOf(200)))],
    [204, all(resolves(2, { status: 204, data: '' }))],
    [201, all(rejects(3, 'No.'))],
    [400, [...all(rejects(13, responseOf(400))).slice(1), rejects(3, 'Not this one.')]],
    [401, all(rejects(8, failure(401))).with(1, rejects(8, body))],
    [403, all(rejects(5, failure(403))).with(0, rejects(5, responseOf(403)))],
    [422, orFailure(6, 6, 422)],
    [429, orFailure(6, 11, 429)],
    [500, orFailure(6, 6, 500).with(1, rejects(14, responseOf(500)))],
    [502, orFailure(8, 8, 502)],
  ])('HTTP %i to POST, GET, PUT and DELETE', async (status, expected) => {
    const { shop } = await openShop();
    // The stub has no verb and no limit, so it answers all four calls.
    shop.stubCall({ path, status, body });

    expect(await Promise.all(Object.values(verbs).map((send) => outcomeOf(send())))).toEqual(
      expected,
    );
  });

  // A plain string has no fields to read a message from. DELETE therefore rejects without an error
  // value, and POST falls back to the failure, but both codes stay as they would be with a JSON
  // body.
  it('keeps the code when the body is a proxy’s page', async () => {
    const { shop } = await openShop();
    shop.stubCall({ path, status: 400, body: '<html>', method: 'DELETE' });
    shop.stubCall({ path, status: 503, body: '<html>', method: 'POST' });

    await expect(verbs.DELETE()).rejects.toMatchObject({ status: 3, error: undefined });
    await expect(verbs.POST()).rejects.toMatchObject({
      status: 6,
      error: { message: 'Request failed with status code 503', response: { status: 503 } },
    });
  });

  it('signals maintenance once for a 502 of the back end, never for a partner’s', async () => {
    const { shop, store } = await openShop();
    // Spying starts after the shop is open, so dispatches made while opening it are not counted.
    const dispatch = jest.spyOn(store, 'dispatch');
    shop.failCall({ path: '*', status: 502 });

    // Both calls reject, and `allSettled` waits for them without failing the test.
    await Promise.allSettled([verbs.GET(), DYMethod.dataPost('anything', {})]);

    expect(dispatch.mock.calls).toEqual([[{ type: APIContants.UNDER_MAINTENANCE }]]);
  });
});

describe('result codes of the partners', () => {
  const off = rejects(2, AlertMessage.ServiceOff);
  // Personalisation keeps a code for each status, while the other three partners reject with 3
  // whatever the status.
  const failed = (code: number, status: number) => [
    rejects(code, failure(status)),
    ...Array(3).fill(rejects(3, failure(status))),
  ];
  // The columns of the table below follow this order.
  const partners = [DYMethod, AddressValidationMethod, TurnToMethod, YotPoMethod];

  // A 201 shows the widest spread: personalisation rejects it, address validation reports the
  // service as off, and the two review services resolve with code 4. A 204 succeeds for
  // personalisation alone.
  it.each([
    [200, Array(4).fill(resolves(1, responseOf(200)))],
    [201, [rejects(3, 'No.'), off, resolves(4, responseOf(201)), resolves(4, responseOf(201))]],
    [204, [resolves(2, { status: 204, data: '' }), off, off, off]],
    [400, failed(6, 400)],
    [401, failed(8, 401)],
    [403, failed(5, 403)],
    [502, failed(8, 502)],
  ])(
    'HTTP %i from personalisation, address validation, TurnTo and Yotpo',
    async (status, expected) => {
      const { shop } = await openShop();
      shop.stubCall({ path: '*', status, body });

      expect(await Promise.all(partners.map((each) => outcomeOf(each.dataPost('x', {}))))).toEqual(
        expected,
      );
    },
  );

  it('tells a lost connection', async () => {
    const { shop } = await openShop();
    shop.dropCall({ path: '*' });
    // `Method` goes first, so the codes 7, 7, 3, 3, 3 belong to the back end, personalisation,
    // address validation, TurnTo and Yotpo.
    const calls = [Method, ...partners].map((each) => outcomeOf(each.dataGet('x')));

    expect(await Promise.all(calls)).toEqual(
      [7, 7, 3, 3, 3].map((code) => rejects(code, { message: 'Network Error' })),
    );
  });
});

// Each row gives a status, the body and the expected problem, where `undefined` means success. An
// `errorCode` makes even a 200 a refusal, but a null one does not. The 4xx rows count as refusals;
// 201, 5xx and a lost connection count as failures. A body without a message falls back to the
// general text.
it.each<[number | 'nothing', object, object | undefined]>([
  [200, { message: 'Fine.', errorCode: null }, undefined],
  [200, { message: 'No.', errorCode: 'E1' }, { kind: 'refused', message: 'No.' }],
  [400, body, { kind: 'refused', message: 'No.', httpStatus: 400, requestId: 'r1' }],
  [422, { status: { message: 'Too short.' } }, { kind: 'refused', message: 'Too short.' }],
  [404, {}, { kind: 'refused', message: AlertMessage.ServiceOff }],
  [201, body, { kind: 'failure', message: 'No.' }],
  [500, body, { kind: 'failure', message: 'No.' }],
  [503, {}, { kind: 'failure', message: AlertMessage.ServiceOff }],
  ['nothing', {}, { kind: 'failure', message: AlertMessage.ServiceOff }],
])('%s with %j comes to the same with every verb and service', async (status, fields, problem) => {
  const { shop } = await openShop();
  if (status === 'nothing') shop.dropCall({ path: '*' });
  else shop.stubCall({ path: '*', status, body: fields });
  // The two review services take a 201 for a success.
  const services = status === 201 ? [DYMethod] : [DYMethod, TurnToMethod, YotPoMethod];

  // Rejections are caught and returned as values, so resolved and rejected envelopes can be
  // compared in one list.
  const envelopes = await Promise.all(
    [...Object.values(verbs), ...services.map((each) => () => each.dataPost('x', {}))].map((send) =>
      send().catch((rejection: ResultEnvelope) => rejection),
    ),
  );

  // For a success row `problem` itself is undefined, so the envelope must have none; otherwise the
  // listed fields have to match and further ones may be present.
  expect(envelopes.map((envelope) => envelope.problem)).toEqual(
    envelopes.map(() => problem && expect.objectContaining(problem)),
  );
});

describe('headers', () => {
  // Removes four headers that these tests do not examine, so the exact comparisons cover all the
  // others.
  const sentHeaders = ({ headers }: { headers: object }) => {
    const {
      host,
      accept,
      'user-agent': agent,
      'content-length': length,
      ...sent
    } = headers as Record<string, string>;
    return sent;
  };
  // The request id must have the form of a version 4 UUID; the `4` opening the third group is its
  // version digit.
  const ofEveryAttempt = {
    'content-type': 'application/json',
    'x-request-id': expect.stringMatching(/^[\da-f]{8}-[\da-f]{4}-4[\da-f-]{21}$/),
    'cache-control': 'no-cache, no-store, must-revalidate',
    expires: '0',
    pragma: 'no-cache',
    channel: 'mobile',
    device: 'android RN',
  };
  const ofTheApp = {
    'x-api-key': AppConfiguration.xApi_key,
    appversion: '1.0.0',
    appbuildnumber: '1',
  };

  // The session's cookie and token each go out under two header names. Because `toEqual` compares
  // the whole set, an extra header with an empty value would fail the test.
  it('sends the stored session, and no header that has no value', async () => {
    const { shop, session } = await openShop({ as: 'complete' });
    shop.stubCall({ path });
    await verbs.POST();
    expect(shop.receivedCalls().map(sentHeaders)).toEqual([
      {
        ...ofEveryAttempt,
        ...ofTheApp,
        cookie: session?.cookie,
        mobilecookie: session?.cookie,
        webcookie: session?.webcookie,
        authtoken: session?.authToken,
        authorization: session?.authToken,
        userid: session?.userId,
        customerno: session?.customerNo,
      },
    ]);

    // With nobody stored, even a login carries just the general and app headers.
    const firstStart = await openShop({ as: 'nobody' });
    await APIService.login();
    expect(firstStart.shop.receivedCalls().map(sentHeaders)).toEqual([
      { ...ofEveryAttempt, ...ofTheApp },
    ]);
  });

  // These two deletions leave out the app headers as well, and they differ from each other: one
  // sends the cookie, the other the user id.
  it('sends only their own set with the two deletions that have one', async () => {
    const { shop, session } = await openShop({ as: 'complete' });
    shop.stubCall({ path: '*' });

    await APIService.deleteAddress('a1');
    await APIService.disableNotification({ deviceId: 'd1', id: 7 });

    expect(shop.receivedCalls().map(sentHeaders)).toEqual([
      { ...ofEveryAttempt, authtoken: session?.authToken, cookie: session?.cookie },
      { ...ofEveryAttempt, authtoken: session?.authToken, userid: session?.userId },
    ]);
  });

  it('gives each partner its own credential and nothing of the session', async () => {
    const { shop } = await openShop({ as: 'complete' });
    const { apertureKey, dyKey, turntoKey, yotpoCookie } = AppConfiguration;
    const json = { 'content-type': 'application/json' };
    shop.stubCall({ path: '*' });

    // Waits for each call before the next, because the expectations below rely on the order of
    // arrival.
    for (const partner of [DYMethod, TurnToMethod, YotPoMethod, AddressValidationMethod]) {
      await partner.dataPost('x', {});
    }
    // Address validation places its key by verb: POST puts it in the query as `Auth-Token`, GET in
    // a header. Both need a call here.
    await AddressValidationMethod.dataGet('x');

    expect(shop.receivedCalls().map((call) => [call.query, sentHeaders(call)])).toEqual([
      [{}, { ...json, 'dy-api-key': dyKey }],
      [{}, { ...json, authorization: `Bearer ${turntoKey}`.trim() }],
      [{}, { ...json, cookie: yotpoCookie }],
      [{ 'Auth-Token': apertureKey }, json],
      [{}, { 'auth-token': apertureKey }],
    ]);
  });
});

describe('secrets', () => {
  it.each([200, 400, 401, 503])('stay out of the envelope of an HTTP %i', async (status) => {
    const { shop, session } = await openShop({ as: 'complete' });
    shop.stubCall({ path: '*', status });

    // Each of these requests carries a secret in its body, so an envelope that held on to the
    // request would reveal it.
    const outcomes = await Promise.all([
      outcomeOf(APIService.login({ username: 'olivia', password: 'Sparkle123' })),
      outcomeOf(APIService.yotPoOauthTokenAPI()),
    ]);

    // Searching the serialised text finds a secret at any depth of the envelope.
    const kept = JSON.stringify(outcomes);
    for (const secret of [
      'Sparkle123',
      session?.authToken,
      AppConfiguration.xApi_key,
      AppConfiguration.yotpoSecret,
    ]) {
      expect(kept).not.toContain(secret);
    }
  });

  it('stay out of the network trace', async () => {
    const { shop } = await openShop();
    shop.stubCall({ path: '/api/v1/cart' });
    shop.dropCall({ path });

    // The argument becomes part of the query, so the trace below must show the path without it.
    await APIService.cartAPI({ cartType: 'cartType=Regular&paypalAuthToken=secret' });
    await outcomeOf(verbs.POST());

    expect(told('performance', 'startManualNetworkTrace')).toEqual([
      ['api/v1/cart', 'GET'],
      [path, 'POST'],
    ]);
    // The second trace ends with 0 because a dropped connection has no HTTP status.
    expect(told('performance', 'stopManualNetworkTrace')).toEqual([[200], [0]]);
  });
});

describe('time limits', () => {
  const order = { cartType: 'Regular', orderType: 'PayPal' } as const;
  const instalments = { emiDetails: [], salesOrderId: '1' };
  const fastBuy = { productId: '1', quantity: 1, isBuyAll: false, isStavio: false };
  const buyNow = { customerName: 'Olivia', stockCode: '1', auctionCode: '2', bidPrice: 3 };

  // The columns are the name, the limit in seconds, the expected result code and the call. Calls
  // that place or pay for something wait 120 seconds and the others 30. Reviews reject with 3 and
  // the rest with 7, the same codes as for a lost connection.
  it.each<[string, number, number, () => Promise<ResultEnvelope>]>([
    ['a read', 30, 7, () => APIService.homeAPI()],
    ['personalisation', 30, 7, () => APIService.dyPageViewAPI({ data: [] })],
    ['reviews', 30, 3, () => APIService.yotPoQnAListAPI({ sku: '1' })],
    ['an order', 120, 7, () => APIService.cartPlaceOrderAPI(order)],
    ['an auction order', 120, 7, () => APIService.auctionCartPlaceOrderAPI(order)],
    ['Fast Buy', 120, 7, () => APIService.fastBuyPlaceOrderAPI(fastBuy)],
    ['Buy Now', 120, 7, () => APIService.ZABuyItNowAPI(buyNow)],
    ['one instalment', 120, 7, () => APIService.payNowEMI(instalments)],
    ['all instalments', 120, 7, () => APIService.payAllEMI(instalments)],
  ])('gives up on %s after %i seconds', async (_name, seconds, code, send) => {
    const { shop, callReceived } = await openShop();
    const settled = jest.fn();
    // The call is held and not released, so only the time limit can end it.
    shop.holdCall({ path: '*' });
    // Timers have to be frozen before the request starts, or its limit would run on the real
    // clock.
    freezeTimers();
    void outcomeOf(send()).then(settled);
    // Time moves on only after the request has reached the shop.
    await callReceived({ path: '*' });

    // Stops one millisecond short, at 29,999 or 119,999; the single step after it must settle the
    // call, which pins the limit exactly.
    await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect(settled).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    const { rejected } = rejects(code, { message: expect.stringContaining('timed out') });
    expect(settled).toHaveBeenCalledWith({ rejected });
  });
});
