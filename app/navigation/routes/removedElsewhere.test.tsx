import { screen, waitFor } from '@testing-library/react-native';
import type { Destination } from '@/foundation/navigation/routes';
import { renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { notable } from '../../../shop/catalogue/notable.ts';
import { namedCustomer } from '../../../shop/control/sessions.ts';
import type { Customer } from '../../../shop/model/customers.ts';

test.each<[string, Destination, RegExp, (customer: Customer) => unknown]>([
  ['cart line', ['Cart'], /^Increase quantity/, ({ cart }) => cart.entries.splice(0)],
  ['wish', ['Wishlist'], /^Move to Cart, Dewdrop/, ({ wishlist }) => wishlist.splice(0, 1)],
  ['card', ['SavePayment'], /^Remove Master Card/, ({ cards }) => cards.splice(1, 1)],
  [
    'address',
    ['AddressBookPage'],
    /^Remove .*Harbor View/,
    ({ shippingAddresses }) => shippingAddresses.splice(1, 1),
  ],
])(
  'a %s that another device has removed leaves the page with its refusal',
  async (_entry, at, control, removeElsewhere) => {
    const opened = await openShop({ as: 'complete' });
    opened.shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
    await renderApp(opened, at);
    await screen.findByRole('button', { name: control });
    await opened.networkIdle();
    removeElsewhere(namedCustomer(opened.shopState, 'complete'));
    await press(control);

    await waitFor(() => expect(screen.queryByRole('button', { name: control })).toBeNull());
    expect(messagesOnShow()).toHaveLength(1);
  },
);
