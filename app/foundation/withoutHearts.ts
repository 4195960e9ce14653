import type { WishlistInfo } from './records/catalogue';

const NOT_SAVED: WishlistInfo = { isInWishlist: false, wishlistId: '', wishlistItemId: '' };

/** Catalogue records as a guest gets them: those of a customer give his wishlist away. */
export const withoutHearts = <Records extends object>(records: Records): Records =>
  JSON.parse(JSON.stringify(records, (key, value) => (key === 'wishlistInfo' ? NOT_SAVED : value)));
