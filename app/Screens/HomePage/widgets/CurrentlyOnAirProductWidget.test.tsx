/*
 * Opens the home feed with the on-air section alone and checks buying, the reload when an item
 * ends, and the thumbnails. Each test tunes in before it acts on the screen, then compares what
 * the shop received, what analytics was told or what is shown.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { openFeed } from '@/testing/homeFeed';
import { customEvents, told } from '@/testing/journal';
import { ON_AIR_RECORD, pickOption, pressBuy, tuneIn } from '@/testing/onAir';
import { currentRoute } from '@/testing/openApp';
import { press } from '@/testing/shopper';

const SECTIONS = [{ type: 'currentlyOnAir' }];

test('adds the picked option to the cart, and reports it', async () => {
  const app = await openFeed(SECTIONS);
  await tuneIn(app);
  // The second product of the record is the one that the option Black selects; its ID and price
  // are expected below.
  const black = app.shop.onAir().products[1]!;
  await pickOption('Black');
  await pressBuy('Add To Cart');

  // The wait comes first because the checks after it read the calls and events at once, without
  // waiting themselves.
  await waitFor(() => expect(currentRoute().name).toBe('Cart'));
  expect(app.shop.receivedCalls({ path: '/api/v1/cart/add' })).toMatchObject([
    { body: [{ productId: black.ID, quantity: 1 }] },
  ]);
  expect(customEvents('ADD_TO_CART_BUTTON_TAPPED')).toHaveLength(1);
  expect(told('analytics', 'recordAddToCart')).toMatchObject([
    [{ value: black.price, items: [{ item_list_id: 'LiveTV', item_id: black.ID }] }],
  ]);
});

test('an order without the payment sheet carries the fingerprint too', async () => {
  const app = await openFeed(SECTIONS, {
    as: 'complete',
    // Has to be set before the feed opens, so that the record is loaded without instalments.
    prepare: ({ shop }) => shop.setTvInstalments({ count: 0 }),
  });
  await tuneIn(app);
  await pickOption('Black');
  await pressBuy('Fast Buy');

  const { body } = await app.callReceived({ path: '/api/v1/placeorder/fastbuy' });
  // The pattern accepts a string with at least one character, so the test does not depend on a
  // particular fingerprint.
  expect(body).toMatchObject({ isStavio: false, signifydFingerprint: expect.stringMatching(/./) });
  await waitFor(() => expect(currentRoute().params).toMatchObject({ fromScreen: 'HOME' }));
});

test('requests the record once when the item ends', async () => {
  const app = await openFeed(SECTIONS);
  await tuneIn(app);
  await act(async () => app.shop.goOffAir());

  expect(await screen.findByText(/^Stay tuned/)).toBeOnTheScreen();
  // Lets a surplus request finish, so that it would be counted. Two are expected: one from tuning
  // in and one from the end of the item.
  await app.networkIdle();
  expect(app.shop.receivedCalls(ON_AIR_RECORD)).toHaveLength(2);
});

test('shows three thumbnails until the rest is asked for', async () => {
  const app = await openFeed(SECTIONS, {
    prepare: ({ shop }) => {
      const record = shop.onAir();
      const images = [...'abcdef'].map((name) => ({ url: `https://pictures.example/${name}` }));
      // One product with six mobile pictures and no others: three are shown, and 6 - 3 gives the
      // "+3" expected below.
      const products = [{ ...record.products[0], images: [], imagesMobile: images }];
      shop.stubCall({ ...ON_AIR_RECORD, data: { data: { liveTv: { ...record, products } } } });
    },
  });
  await tuneIn(app);
  const thumbnails = () => screen.getAllByRole('button', { name: /^Show picture/ });
  expect(thumbnails()).toHaveLength(3);
  expect(screen.getByText('+3')).toBeOnTheScreen();

  await press('Show all pictures');
  expect(thumbnails()).toHaveLength(6);
});
