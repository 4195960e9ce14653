import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppLinks } from '@/foundation/constants/retailer';
import { navigationService } from '@/foundation/navigation/navigationService';
import { logoutHandler } from '@/services/session/signOut';
import { hasWebView, webView } from '@/testing/facilities/webView';
import { untilShown } from '@/testing/landmarks';
import { currentRoute, goTo, openApp } from '@/testing/openApp';

const faq = { title: 'FAQs', link: AppLinks.faq };

test('follows every link but calls and e-mails', async () => {
  await openApp({ at: ['StaticWeb', faq] });
  expect(webView().url).toBe(AppLinks.faq);

  expect(await webView().followLink('tel:18005550142')).toBe(false);
  expect(await webView().followLink('MAILTO:care@marvix.example')).toBe(false);
  expect(await webView().followLink('https://shop.example/hotel:mailto:')).toBe(true);
});

test("names a stranger's host in place of its title, until the shop's page is back", async () => {
  await openApp({ at: ['StaticWeb', { title: 'Partner', link: 'https://partner.example/a' }] });
  const header = (name: string) => screen.queryByRole('heading', { name });

  await webView().followLink('https://partner.example@evil.example/login?next=partner.example');
  expect(header('evil.example')).toBeOnTheScreen();
  expect(header('Partner')).toBeNull();
  await webView().followLink('about:blank');
  expect(header('evil.example')).toBeOnTheScreen();

  for (const ours of ['https://partner.example/b', AppLinks.faq]) {
    await webView().followLink('https://evil.example');
    await webView().followLink(ours);
    expect(header('Partner')).toBeOnTheScreen();
  }

  await webView().followLink('blob:https://evil.example/1');
  expect(header('evil.example')).toBeOnTheScreen();
});

test('loads again after a sign-out, which also ends the visit inside the page', async () => {
  await openApp({ as: 'complete', at: ['StaticWeb', faq] });
  await webView().followLink(AppLinks.faq);
  expect(screen.queryByRole('progressbar')).toBeNull();

  await act(() => logoutHandler('customer'));
  await untilShown('Remember Me');
  await act(async () => navigationService.goBack());
  expect(currentRoute().name).toBe('StaticWeb');
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
});

test('keeps its title when it gets none, and loads nothing without a link', async () => {
  await openApp({ at: ['StaticWeb', faq] });
  await goTo('StaticWeb', { title: '', link: '' });

  expect(screen.getByRole('heading', { name: 'FAQs' })).toBeOnTheScreen();
  expect(hasWebView()).toBe(false);
});

test.each([
  [undefined, { name: 'Home' }],
  ['LIVETV', { name: 'LiveTVShow', params: { openPopup: 'open', email: 'a@b.example' } }],
] as const)('opened from %s, the arrow leads to %j', async (fromScreen, route) => {
  await openApp({ at: ['StaticWeb', { ...faq, fromScreen, email: 'a@b.example' }] });
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(currentRoute()).toMatchObject(route);
});
