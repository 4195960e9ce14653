import AsyncStorage from '@react-native-async-storage/async-storage';
import { screen, waitFor } from '@testing-library/react-native';
import { Share } from 'react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { WishlistCollection } from '@/foundation/records/wishlist';
import { currentRoute, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';
import { findCustomer } from '../../../../../../shop/model/customers.ts';
import { ACCOUNTS } from '../../../../../../shop/seed/accounts.ts';
import { readCollections, writeCollections } from './storedCollections';

const collectionOf = (name: string, ...names: string[]) =>
  ({
    name,
    product: names.map((each) => ({ product: { sku: each, name: each } })),
  }) as WishlistCollection;

const failureShows = () =>
  waitFor(() => expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.ServiceOff}`]));

async function openCollections() {
  const opened = await openShop({ as: 'complete' });
  await writeCollections([collectionOf('Gifts', 'Ring'), collectionOf('Mine', 'Bag', 'Scarf')]);
  await renderApp(opened, ['Collection']);
  return opened;
}

async function pickTwo() {
  await press(/Primrose/, 'checkbox');
  await press(/Cornflower/, 'checkbox');
  await press(/Dewdrop/, 'checkbox');
  await press(/Cornflower/, 'checkbox');
  await press('Add');
}

test('a new collection needs a name, and is stored after the others', async () => {
  await openCollections();
  await press('New Collection');
  await pickTwo();
  await press('Done');
  await screen.findByText('Please enter Collection name.');
  await fillIn({ 'Collection Name': 'Birthday ' });
  await press('Done');

  await screen.findByRole('button', { name: /^More, Birthday/ });
  const stored = await readCollections();
  expect(stored.map(({ name }) => name)).toEqual(['Gifts', 'Mine', 'Birthday ']);
  const picked = stored[2]?.product.map(({ product }) => product.name.split(' ')[0]);
  expect(picked).toEqual(['Primrose', 'Dewdrop']);
});

test.each(['[{"name":', '{}'])('the unreadable value %s is not overwritten', async (text) => {
  await openApp({ as: 'complete', at: ['AddWishlist'] });
  await AsyncStorage.setItem('collection', text);
  await pickTwo();
  await fillIn({ 'Collection Name': 'Birthday' });
  await press('Done');

  await failureShows();
  expect(currentRoute().name).toBe('AddWishlist');
  expect(await AsyncStorage.getItem('collection')).toBe(text);
});

test('a collection opens in place of the wishlist', async () => {
  const { shop, networkIdle } = await openCollections();
  await press('Mine');
  await screen.findByText('2 Items');
  await networkIdle();

  expect(screen.getByText('Scarf')).toBeOnTheScreen();
  expect(shop.receivedCalls({ path: '/api/v1/wishlist/get' })).toEqual([]);
});

test('what has left the wishlist can still be put into the cart', async () => {
  const opened = await openShop({ as: 'complete' });
  const { shop } = opened;
  const skus = shop.wishlist({ customer: 'complete' }).slice(0, 2);
  await writeCollections([collectionOf('Mine', ...skus)]);
  findCustomer(opened.shopState, ACCOUNTS.complete.email)!.wishlist.splice(1, 1);
  await renderApp(opened, ['Collection']);
  await press('Mine');

  await press(`Add To Cart, ${skus[1]}`);
  await waitFor(() => expect(messagesOnShow()).toEqual(['snackbar: Added to your cart.']));
  await press(`Move to Cart, ${skus[0]}`);
  await waitFor(() => expect(messagesOnShow()).toEqual(['snackbar: Moved to your cart.']));
  const { products } = shop.cart({ customer: 'complete' });
  expect(products.map(({ product }) => product.sku).sort()).toEqual(skus.sort());
});

test('a collection leaves the page only once it is deleted', async () => {
  const { networkIdle } = await openCollections();
  await press('More, Mine');
  await networkIdle();
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('Disk full'));
  await press('Delete');
  await failureShows();

  await press('More, Mine');
  await press('Delete');
  await waitFor(() => expect(screen.queryByText('Mine')).toBeNull());
  expect(await readCollections()).toMatchObject([{ name: 'Gifts' }]);
});

test('a deletion hits no other collection if another tab has deleted one', async () => {
  const { networkIdle } = await openCollections();
  await networkIdle();
  await writeCollections([collectionOf('Mine', 'Bag', 'Scarf'), collectionOf('New', 'Hat')]);
  await press('More, Mine');
  await press('Delete');

  await waitFor(() => expect(screen.queryByText('Mine')).toBeNull());
  expect(await readCollections()).toMatchObject([{ name: 'New' }]);
});

test('sharing sends a fixed text', async () => {
  const share = jest
    .spyOn(Share, 'share')
    .mockResolvedValue({ action: 'sharedAction', activityType: undefined });
  await openCollections();
  await press('More, Gifts');
  await press('Share');
  expect(share).toHaveBeenCalledWith({ message: 'Check out this awesome collection.' });
});
