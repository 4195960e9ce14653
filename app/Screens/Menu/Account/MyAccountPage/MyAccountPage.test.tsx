/*
 * Checks, in the running app, that a policy row opens the web page with its own title and link,
 * while entries without a page are shown as text but not as buttons.
 */
import { screen } from '@testing-library/react-native';
import { AppLinks } from '@/foundation/constants/retailer';
import { currentRoute, openApp } from '@/testing/openApp';
import { press } from '@/testing/shopper';

it('opens a policy under its title, and only lists the entries without a page', async () => {
  await openApp({ as: 'complete', at: ['Account'] });
  expect(await screen.findByText('Reviews')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /Reviews|Questions/ })).toBeNull();

  await press('Terms & Condition');
  expect(currentRoute()).toEqual({
    name: 'StaticWeb',
    params: { title: 'Terms & Condition', link: AppLinks.termsConditions },
  });
});
