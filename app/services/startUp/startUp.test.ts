import {
  getAuthToken,
  getEmailId,
  getIsLogin,
  getPasswordLogin,
  getSocialAllDetails,
  setAuthToken,
  setPasswordLogin,
  setSocialAllDetails,
} from '@/foundation/storage/accessors';
import { removeStoredValues } from '@/foundation/storage/removers';
import { answerNotificationRequest } from '@/testing/facilities/device';
import { toldInOrder } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { CONFIG, LOGIN, REFRESH } from '@/testing/sessionCalls';
import { APIService } from '../api/APIService';
import { requestNotificationPermission } from './phoneCheck';
import { checkAndRefreshUser } from './sessionCheck';
import { checkIsVersionHigher } from './updateCheck';

describe('the session check', () => {
  it('refreshes a token that is about to expire before it asks for the configuration', async () => {
    const { shop, networkIdle } = await openShop({ as: 'complete', tokenSeconds: 299 });

    await checkAndRefreshUser();
    await networkIdle();

    expect(shop.receivedCalls()).toMatchObject([
      REFRESH,
      { ...CONFIG, headers: { authtoken: await getAuthToken() } },
    ]);
  });

  it.each(['lasts', 'cannot be decoded'])('leaves a token alone that %s', async (kind) => {
    const { shop, networkIdle } = await openShop();
    if (kind !== 'lasts') await setAuthToken('garbled');

    await checkAndRefreshUser();
    await networkIdle();

    expect(shop.receivedCalls()).toMatchObject([CONFIG]);
  });

  it('signs in one guest on a first start: the configuration goes beside it, the rest waits', async () => {
    const { shop, callReceived } = await openShop({ as: 'nobody' });
    shop.holdCall(LOGIN);

    await Promise.all([checkAndRefreshUser(), checkAndRefreshUser()]);
    const home = APIService.homeAPI();
    await callReceived(CONFIG);
    shop.releaseCalls();
    await home;

    expect(shop.receivedCalls(LOGIN)).toMatchObject([{ body: { isGuestLogin: true } }]);
    expect(shop.receivedCalls({ path: '/api/v1/home' })).toMatchObject([{ status: 200 }]);
  });

  it('signs out a customer whose token is lost, who would otherwise shop as a guest', async () => {
    const { shop, networkIdle } = await openShop({ as: 'complete' });
    await removeStoredValues(['authToken']);

    await checkAndRefreshUser();
    await networkIdle();

    expect(await getIsLogin()).toBeUndefined();
    expect(await getEmailId()).toBeUndefined();
    expect(shop.receivedCalls(LOGIN)).toMatchObject([{ body: { isGuestLogin: true } }]);
  });

  it("forgets the credentials that a deleted app has left in an iPhone's keychain", async () => {
    const { networkIdle } = await openShop({ as: 'nobody' });
    await setPasswordLogin('secret');
    await setSocialAllDetails({ authProvider: 'Google', email: 'ann@example.com' });

    await checkAndRefreshUser();
    await networkIdle();

    expect(await getPasswordLogin()).toBeUndefined();
    expect(await getSocialAllDetails()).toBeUndefined();
  });

  it('still asks for the configuration after a refused refresh', async () => {
    const { shop, callReceived } = await openShop({ as: 'complete', tokenSeconds: 10 });
    shop.endSessions();

    await checkAndRefreshUser();

    expect(await callReceived(CONFIG)).toMatchObject({ status: 200 });
  });
});

it.each([
  [true, [['enablePush'], ['isPushEnabled'], ['getSystemToken']]],
  [false, []],
])('turns push messages on when the permission is %s', async (granted, expected) => {
  answerNotificationRequest(granted);

  await requestNotificationPermission();

  expect(toldInOrder('marketingCloud')).toEqual(expected);
});

it.each([
  ['2.10.0', '2.9.0', true],
  ['2.9.0', '2.10.0', false],
  ['10.0', '3.0', true],
  ['2.9.1', '2.9', true],
  ['2.9.0', '2.9', false],
  ['2.9.0', '2.9.0', false],
  [undefined, '1.0', false],
  ['1.0', '', false],
])('version %s is higher than %s: %s', (version, other, expected) => {
  expect(checkIsVersionHigher(version, other)).toBe(expected);
});
