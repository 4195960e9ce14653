import type { FailureBody } from '@/foundation/resultEnvelope';

/** The body as a record; an empty one, or a proxy's HTML page, has no fields to read. */
export const fieldsOf = (body: unknown): FailureBody | undefined =>
  typeof body === 'object' && body !== null ? body : undefined;

/** The fields that are a list wherever they are "" or {}, as the back end may send an empty one. */
const LISTS = [
  'attributes',
  'auctionItem',
  'availableOffers',
  'bidHistory',
  'billingAddresses',
  'buyMoreSaveMore',
  'cards',
  'choices',
  'emiDetails',
  'events',
  'features',
  'filter',
  'filters',
  'imagesMobile',
  'medium',
  'multiGroup',
  'multiLevelBaseOptions',
  'notification',
  'orders',
  'productList',
  'productSetDetails',
  'productTree',
  'products',
  'promotionBanners',
  'providerList',
  'questions',
  'reviews',
  'selectedPaymentMethods',
  'shippingList',
  'shipppingAddreses',
  'singleGroup',
  'sort',
  'sorted_public_answers',
  'stockListDetail',
  'subcategories',
  'suggestions',
  'swatch',
  'updatedProductList',
  'values',
  'voucherCode',
  'watchlist',
];
const EMPTY_LIST = new RegExp(`("(?:${LISTS.join('|')})"\\s*:\\s*)(?:""|\\{\\s*\\})`, 'g');

/**
 * The fields that are a flag wherever they are "true" or "false", as the back end may send them. In
 * other fields, such as a customer's answer, these are texts.
 */
const FLAGS = [
  'autoPayEnable',
  'email',
  'enable',
  'enabled',
  'hasAllValues',
  'hasStavio',
  'isAuthenticated',
  'isAvailable',
  'isBillingAddressSelected',
  'isBuyNow',
  'isCanadaResident',
  'isCanadianResident',
  'isCategory',
  'isClearance',
  'isDefault',
  'isEnabled',
  'isFirstNameEditable',
  'isGiftOrder',
  'isInWishlist',
  'isLiveTVProduct',
  'isLSP',
  'isOnAir',
  'isPaymentMethodSelected',
  'isPinLogin',
  'isPreOrder',
  'isProduct',
  'isShippingAddressSelected',
  'isShowDetail',
  'isSingleSelector',
  'isStavio',
  'isSvEntry',
  'isVideo',
  'mail',
  'maxbid',
  'mustUpdate',
  'orderable',
  'outBid',
  'selectable',
  'selected',
  'sms',
  'status',
  'swipeable',
  'underMaintanance',
  'voucher',
];
const FLAG_AS_TEXT = new RegExp(`("(?:${FLAGS.join('|')})"\\s*:\\s*)"(true|false)"`, 'g');

const NULL_ENTRY = /[[,]\s*null/;

/** Returns a text that is not JSON as it is. */
export function parseBody(text: string): unknown {
  try {
    const body: unknown = JSON.parse(
      text.replace(EMPTY_LIST, '$1[]').replace(FLAG_AS_TEXT, '$1$2'),
    );
    // Searching the text is much cheaper than copying a body that needs no change.
    return NULL_ENTRY.test(text) ? withoutNullEntries(body) : body;
  } catch {
    return text;
  }
}

/** Removes the null entries of every list, at any depth, so that no screen has to expect them. */
function withoutNullEntries(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNullEntries);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [key, withoutNullEntries(field)]),
  );
}
