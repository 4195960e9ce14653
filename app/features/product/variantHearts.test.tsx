/*
 * Checks that two independent users of useHearts agree after one of them removes a product by the
 * code of a variant. The test signs a customer in, puts the product in the wishlist, toggles on
 * the page and reads the list.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openShop } from '@/testing/openShop';
import { notable } from '../../../shop/catalogue/notable.ts';
import { useHearts } from './useHearts';

function useListAndPage() {
  // Each call keeps its own wishes, so the list can learn of the page's tap just through the
  // announced change.
  return { list: useHearts({ response: 'list' }), page: useHearts({ response: 'page' }) };
}

test("removing a variant empties its product's heart in a list", async () => {
  const { sku, variants } = notable.sizesOnly;
  const saved = { sku, wishlistInfo: { isInWishlist: true } };
  const { store, shop } = await openShop({ as: 'empty' });
  shop.putInWishlist({ customer: 'empty', sku });
  const { result } = await renderHook(useListAndPage, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <NavigationContainer>{children}</NavigationContainer>
      </Provider>
    ),
  });
  expect(result.current.list.isSaved(saved)).toBe(true);

  await act(() => result.current.page.toggle(saved, variants[1]?.sku));
  expect(result.current.list.isSaved(saved)).toBe(false);
});
