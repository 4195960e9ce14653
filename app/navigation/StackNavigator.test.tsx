import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setCheckUpdateAvailableLater } from '@/foundation/storage/accessors';
import { CheckUpdateAvailableAPIAction } from '@/state/actions/common';
import { launchWithLink, receiveLink } from '@/testing/facilities/incomingLinks';
import { chooseQuickAction, launchWithQuickAction } from '@/testing/facilities/quickActions';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openApp, openPages, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { fillIn, press } from '@/testing/shopper';
import { updateOnOffer } from './update/updateRule';

const CART_SHORTCUT = { type: 'com.marvix.cart', title: 'Cart' };

const prompt = () => screen.queryByRole('heading', { name: 'New version available' });
const noThanks = () => screen.queryByRole('button', { name: 'No, Thanks' });
const arrivesAt = (name: string) => waitFor(() => expect(currentRoute().name).toBe(name));

async function openOutdatedApp({ mustUpdate = false, hasDeclined = false } = {}) {
  const opened = await openShop();
  opened.shop.releaseVersion({ version: '9.0.0', mustUpdate });
  if (hasDeclined) await setCheckUpdateAvailableLater('updateLater');
  await renderApp(opened);
}

describe('the update prompt', () => {
  test('each platform has its own newest version', () => {
    const versionConfig = {
      apk: { currentVersion: '1.0.0', mustUpdate: true },
      ipa: { currentVersion: '1.1.0', mustUpdate: true },
    };
    const data = { underMaintanance: false, versionConfig };
    const response = { data, message: '', errorCode: null, requestId: '1' };
    expect(updateOnOffer(response, { version: '1.0.0', isIOS: false })).toBeUndefined();
    expect(updateOnOffer(response, { version: '1.0.0', isIOS: true })).toBe('forced');
  });

  test('an earlier decline holds for an optional update', async () => {
    await openOutdatedApp({ hasDeclined: true });
    expect(currentRoute().name).toBe('Home');
  });

  test('nothing gets past a forced one: no decline, no shortcut, no link', async () => {
    launchWithQuickAction(CART_SHORTCUT);
    await openOutdatedApp({ mustUpdate: true, hasDeclined: true });
    await receiveLink('marvixrn://cart');
    await fireEvent.press(screen.getByRole('button', { name: 'Update' }));

    expect(told('links', 'openLink')).toHaveLength(1);
    expect(prompt()).toBeOnTheScreen();
    expect(noThanks()).toBeNull();
    expect(currentRoute().name).toBeUndefined();
  });

  test('a shortcut skips an optional one, at the start or while it shows', async () => {
    launchWithQuickAction(CART_SHORTCUT);
    await openOutdatedApp();
    expect(openPages()).toEqual(['DrawerNavigation', 'Cart']);

    launchWithQuickAction(undefined);
    await openOutdatedApp();
    expect(prompt()).toBeOnTheScreen();
    await chooseQuickAction(CART_SHORTCUT);
    await arrivesAt('Cart');
  });

  test('a late one lies over the pages, which keep what was typed', async () => {
    const { shop, store } = await openApp({ at: ['Register'] });
    await fillIn({ 'First Name': 'Ada' });
    shop.releaseVersion({ version: '9.0.0' });
    await act(() => store.dispatch(CheckUpdateAvailableAPIAction()));
    expect(screen.queryByLabelText('First Name')).toBeNull();

    await press('No, Thanks');
    expect(await screen.findByLabelText('First Name')).toHaveDisplayValue('Ada');
  });

  test('a link waits behind it', async () => {
    launchWithLink('marvixrn://cart');
    await openOutdatedApp();
    await fireEvent.press(noThanks()!);

    await arrivesAt('Cart');
    expect(told('analytics', 'recordCampaignDetails')).toHaveLength(1);
  });
});

test('shortcuts are installed, and open their page only when title and type both match', async () => {
  await openApp({ as: 'complete' });
  expect(told('quickActions', 'setItems')).toMatchObject([
    [[{ title: 'My Orders' }, { title: 'Wishlist' }, { title: 'Cart' }]],
  ]);

  await chooseQuickAction({ type: 'com.marvix.cart', title: 'My Orders' });
  expect(currentRoute().name).toBe('Home');
  await chooseQuickAction({ type: 'com.marvix.myOrders', title: 'My Orders' });
  expect(currentRoute()).toEqual({ name: 'OrderHistory', params: {} });
});

test('links open their page, at the start and later, and each reports its campaign once', async () => {
  launchWithLink('marvixrn://cart?utm_source=mail');
  await openApp();
  expect(openPages()).toEqual(['DrawerNavigation', 'Cart']);

  await receiveLink('https://elsewhere.example/login?utm_source=stranger');
  await receiveLink('marvixrn://two/unknown?utm_source=lost');
  expect(currentRoute()).toEqual({ name: 'Cart', params: { cartType: 'fpc' } });

  await receiveLink('marvixrn://c/auctions-category-12-rings');
  expect(currentRoute()).toEqual({
    name: 'ZelvaAuctionCategoryResult',
    params: { category: 'categoryname=Rings' },
  });
  expect(told('analytics', 'recordCampaignDetails')).toEqual([[{ utm_source: 'mail' }], [{}]]);
});

test('each change of page is reported once, by the innermost name', async () => {
  const { session, networkIdle } = await openApp({ as: 'complete' });
  await goTo('Search');
  await goTo('Search');
  await goTo('ZAAuctionsWatchList');
  await fireEvent.press(screen.getByRole('tab', { name: 'Stream' }));
  await fireEvent.press(screen.getByRole('tab', { name: 'Auctions' }));
  await networkIdle();

  const names = ['Search', 'ZAAuctionsWatchList', 'Stream', 'HomeAuctions'];
  expect(told('analytics', 'recordScreenView')).toEqual(
    names.map((name) => [{ screen_name: name, screen_class: name, cx_id: session?.customerNo }]),
  );
  expect(told('sessionRecording', 'tagScreenName').flat()).toEqual(names);
});
