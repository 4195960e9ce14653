import type { RouteName } from '@/foundation/navigation/routes';
import type { ChosenQuickAction, QuickActionItem } from '@/platform/quickActions';

const shortcut = (id: string, title: string, icon: string, path: string): QuickActionItem => ({
  type: `com.marvix.${id}`,
  title,
  icon,
  userInfo: { url: `marvixrn://${path}` },
});

const SHORTCUTS: { item: QuickActionItem; opens: RouteName }[] = [
  { item: shortcut('myOrders', 'My Orders', 'my_order', 'orders'), opens: 'OrderHistory' },
  { item: shortcut('wishlist', 'Wishlist', 'wishlist', 'wishlist'), opens: 'Wishlist' },
  { item: shortcut('cart', 'Cart', 'cart', 'cart'), opens: 'Cart' },
];

/** The shortcuts on the app's icon. Guests get them too, and meet the gate of the page. */
export const ShortCutLoginData = SHORTCUTS.map(({ item }) => item);

export function routeOfShortcut({ type, title }: ChosenQuickAction) {
  return SHORTCUTS.find(({ item }) => item.type === type && item.title === title)?.opens;
}
