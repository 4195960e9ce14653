import { screen } from '@testing-library/react-native';
import { firstFailure } from '@/components/fields/checks';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { AppLinks } from '@/foundation/constants/retailer';
import { wallet } from '@/foundation/localization/english/wallet';
import { isHiddenFromRecording } from '@/testing/journal';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import { until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';
import { redemptionFields } from './redemptionRules';

const REDEEM = { path: '/api/v1/credits/redeem' };
const NUMBER = 'Enter Your Gift Card Number or Code';
const REDEEMED = 'Congratulation! Card Redeemed Successfully';

const openRedemption = () => openApp({ as: 'complete', at: ['RedeemGiftCard'] });

async function redeem() {
  await fillIn({
    [NUMBER]: '\u20686006 4900 0000\u20131250.',
    'Enter Your Gift Card PIN': '5555\u20116666',
  });
  await press('Redeem Now');
}

const shows = (text: string) => until(text, () => messagesOnShow().includes(`snackbar: ${text}`));

it.each([
  ['giftcardnumber', '123456789012345', 'Gift Card Number Length will be 16 - 20 Character'],
  ['giftcardnumber', '123456789012345A', 'Gift Card Number is Required'],
  ['giftcardnumber', '12345678901234567890', undefined],
  ['giftcardpin', '123456A', 'Gift Card Pin Must Have 8 Digit'],
  ['giftcardpin', '1234567A', 'Gift Card Pin is Required'],
] as const)('finds in the %s "%s": %s', (name, text, message) => {
  const { checks } = redemptionFields(wallet.giftCard)[name];
  expect(firstFailure(checks, text, { giftcardnumber: '', giftcardpin: '' })).toBe(message);
});

it.each([201, 204])(
  'takes a response with status %i for a redemption, and empties the form',
  async (status) => {
    const { shop } = await openRedemption();
    shop.stubCall({ ...REDEEM, status });
    await redeem();
    expect(isHiddenFromRecording()).toBe(true);

    await shows(REDEEMED);
    expect(screen.getByLabelText(NUMBER)).toHaveDisplayValue('');
  },
);

it.each([
  [{ body: { message: 'Blocked', errorCode: 'E1' } }, 'Blocked'],
  [{ status: 403, message: 'Not yours' }, 'Not yours'],
  [{ status: 500 }, AlertMessage.RedemptionUnconfirmed],
])('says in the form that %j came back, and keeps what was typed', async (response, text) => {
  const { shop } = await openRedemption();
  shop.stubCall({ ...REDEEM, ...response });
  await redeem();
  await screen.findByText(text);
  expect(messagesOnShow()).toEqual([]);
  expect(screen.getByLabelText(NUMBER)).toHaveDisplayValue('6006490000001250');
});

it('stays busy across visits, and shows the outcome after the page was left', async () => {
  const { shop } = await openRedemption();
  shop.holdCall(REDEEM);
  await redeem();
  await goTo('Home');
  await goTo('RedeemGiftCard');
  expect(await screen.findByRole('button', { name: 'Redeem Now' })).toBeBusy();

  await goTo('Home');
  shop.releaseCalls();
  await shows(REDEEMED);
});

it('updates the balance when a redemption ends while it is shown', async () => {
  const { shop } = await openRedemption();
  shop.holdCall(REDEEM);
  shop.stubCall({ path: '/api/v1/credits', method: 'GET', data: '$25.00', times: 1 });
  await redeem();
  await press('Check Your Balance');
  await screen.findByText('$25.00');

  shop.releaseCalls();
  expect(await screen.findByText('$37.50')).toBeOnTheScreen();
});

it("leads to the vendor's page for each kind of card", async () => {
  await openApp({ as: 'complete', at: ['GiftCard'] });
  await press('Buy Gift Card');
  await press('Buy Gift Card, E-Gift Cards');

  expect(currentRoute().params).toEqual({ title: 'E-Gift Cards', link: AppLinks.buyEGiftCard });
});
