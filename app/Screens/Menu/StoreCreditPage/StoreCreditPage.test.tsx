import { screen } from '@testing-library/react-native';
import { openPages, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';

const BALANCE = { path: '/api/v1/credits' };

it.each([{ status: 500 }, { body: { data: '$0', errorCode: 'E1' } }, { body: { data: null } }])(
  'offers a retry instead of "$0" after %j',
  async (response) => {
    const opened = await openShop({ as: 'complete' });
    opened.shop.stubCall({ ...BALANCE, ...response, times: 1 });
    await renderApp(opened, ['Store Credit']);

    await screen.findByRole('button', { name: 'Try Again' });
    expect(screen.queryByText('$0')).toBeNull();
    await press('Try Again');
    expect(await screen.findByText('$25.00')).toBeOnTheScreen();
  },
);

it('reloads on return, and reports a failure without dropping the balance', async () => {
  const opened = await openShop({ as: 'complete' });
  await renderApp(opened, ['Store Credit']);
  await screen.findByText('$25.00');
  await press('Redeem Now');
  opened.shop.failCall({ ...BALANCE, message: 'Credit is unavailable' });
  await press('Check Your Balance');

  await until('the failure', () => messagesOnShow().includes('snackbar: Credit is unavailable'));
  expect(screen.getByText('$25.00')).toBeOnTheScreen();
  expect(openPages()).toEqual(['DrawerNavigation', 'Store Credit']);
});
