import { screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { AppConfiguration } from '@/foundation/configuration';
import * as transport from '@/services/http/transport';
import { answerPaymentSheet } from '@/testing/facilities/payments';
import { hasWebView, webView } from '@/testing/facilities/webView';
import { told } from '@/testing/journal';
import { openApp } from '@/testing/openApp';
import { until } from '@/testing/openShop';
import { press } from '@/testing/shopper';

afterEach(() => jest.restoreAllMocks());

test('the Apple Pay demo completes its sheet', async () => {
  await openApp({ at: ['ApplePay'] });
  jest.replaceProperty(Platform, 'OS', 'ios');
  answerPaymentSheet('pay');
  await press('Apple Pay');
  await screen.findByText('Payment result: true');
  expect(told('payments', 'complete')).toEqual([['success']]);
});

test('the Google Pay demo shows the outcome of its sheet', async () => {
  await openApp({ at: ['GooglePay'] });
  answerPaymentSheet('pay');
  await press('Pay with Google Pay');
  expect(await screen.findByText('Payment Status : Success')).toBeOnTheScreen();
});

describe('the PayPal demo', () => {
  async function openDemo(authorisation?: string) {
    await (await openApp({ at: ['PaypalPay'] })).networkIdle();
    const links = [{ rel: 'approve', href: 'https://paypal.example/approve' }];
    const data = { access_token: 't', links, status: authorisation };
    return jest
      .spyOn(transport, 'send')
      .mockResolvedValue({ status: 200, text: JSON.stringify(data) });
  }

  it('sends nothing without a client id and secret', async () => {
    const request = await openDemo();
    await press('PayPal');
    expect(request).not.toHaveBeenCalled();
    expect(hasWebView()).toBe(false);
  });

  it.each([
    ['COMPLETED', 1],
    ['VOIDED', 0],
  ])('after an authorisation that is %s shows %i alerts', async (status, alerts) => {
    const request = await openDemo(status);
    jest.replaceProperty(AppConfiguration, 'payPalSandboxURL', 'https://paypal.example');
    jest.replaceProperty(AppConfiguration, 'payPalSandboxClientId', 'id');
    jest.replaceProperty(AppConfiguration, 'payPalSandboxSecret', 'secret');
    await press('PayPal');
    await waitFor(() => expect(hasWebView()).toBe(true));
    await webView().followLink(`${AppConfiguration.payPalReturnURL}?token=o1`);
    await until('the approval view to close', () => !hasWebView());

    expect(request.mock.lastCall?.[0].url).toBe('/v2/checkout/orders/o1/authorize');
    expect(screen.queryAllByText('Payment sucessfull === 104')).toHaveLength(alerts);
  });
});
