/*
 * Builds the payloads for product recommendations, custom texts and the promotion bar, and keeps
 * them in one table by selector. A caller looks up an entry in `CAMPAIGNS` and runs its `payload`
 * with the shop state and the skus of the asking page. The recommendation entries choose a list of
 * products and hand it to `recommend`, which cuts and reshapes it; the two custom entries take no
 * notice of the skus. Payloads are built anew on each call, so they follow the current shop state.
 */
import type { BannerTarget } from '@/foundation/records/home';
import type {
  CustomPayload,
  DYPayload,
  PromoPayload,
  PromotionalBarMessage,
  RecsPayload,
} from '@/foundation/records/personalisation';
import { charityBanner } from '../catalogue/banners.ts';
import { shelfAt } from '../catalogue/categories.ts';
import type { Product } from '../catalogue/product.ts';
import { findArticle } from '../model/inventory.ts';
import { COUPON } from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import { mainPicture, mediaUrl, pageUrl } from '../model/urls.ts';

const SLOTS = 10;

interface Campaign {
  id: number;
  /** `skus` are those of the page that asks. */
  payload: (shop: ShopState, skus: string[]) => DYPayload;
}

/**
 * Keeps the order of `products`, so the caller has to rank them first. Of 14 products the last 4
 * are dropped; 3 products give 3 slots, with no padding.
 */
function recommend(shop: ShopState, title: string, products: Product[]): RecsPayload {
  const slots = products.slice(0, SLOTS).map((product) => ({
    sku: product.sku,
    slotId: `slot-${product.sku}`,
    productData: {
      name: product.name,
      price: product.price,
      image_url: mainPicture(shop, product),
    },
  }));
  return { type: 'RECS', data: { custom: { title }, slots } };
}

/** Neighbours on the narrowest shelf first. */
function similarTo([sku = '']: string[]) {
  // Only the first sku of the page counts. If it matches no article, `product` is undefined and
  // the best-sellers alone are used.
  const product = findArticle(sku)?.product;
  const links = [...(product?.categories.toReversed() ?? []), 'best-sellers'];
  // The set drops products that stand on several shelves and keeps their first place, so a product
  // from a narrow shelf isn't pushed back by a wider one.
  const neighbours = new Set(links.flatMap((link) => shelfAt(link).products));
  return [...neighbours].filter((other) => other !== product);
}

const texts = (shop: ShopState): CustomPayload => ({
  type: 'CUSTOM_JSON',
  data: {
    meals: charityBanner.meals,
    mealsBanner: mediaUrl(shop, charityBanner.picture),
    txtFastBuyDisableTitle: 'Buy with one tap',
    txtFastBuyDisableMessage:
      '<p>Items on TV can sell out in seconds. Turn on <b>Fast Buy</b> to skip the checkout and order with your default address and card.</p>',
    txtAutoPayDisableTitle: 'Pay for your wins automatically',
    txtAutoPayDisableMessage:
      '<p>You have three days to pay for each auction you win. Turn on <b>Auto Pay</b> and we charge your default card and ship right away.</p>',
  },
});

/**
 * The text is white on each bar, so `color` has to be dark enough to read it on.
 */
const promotion = (
  message: string,
  color: string,
  call: string,
  to: BannerTarget,
): PromotionalBarMessage => ({
  message,
  backgroundColor: color,
  textColor: '#FFFFFF',
  isShowDetail: true,
  isShowDetailText: call,
  detailClick: 'pagenavigation',
  detailNaviagtion: to,
});

const promotions = (shop: ShopState): PromoPayload => ({
  type: 'CUSTOM_JSON',
  data: {
    promotions: [
      promotion(
        `${COUPON.percentOff}% off with code ${COUPON.code.toUpperCase()}`,
        '#1C1C1E',
        'Shop Now',
        { type: 'fpcplp', link: pageUrl(shop, '/c/new-arrivals'), title: 'New Arrivals' },
      ),
      promotion('Ring auctions start at $1', '#7A1730', 'Bid Now', {
        type: 'zaplp',
        link: 'categoryname=Rings',
        title: 'Rings',
      }),
      promotion('Every order gives a meal', '#14503C', 'Learn More', {
        type: 'webview',
        link: pageUrl(shop, '/nourio.html'),
        title: 'Nourio',
      }),
    ],
  },
});

/** By selector. */
export const CAMPAIGNS = new Map<string, Campaign>(
  Object.entries({
    RN_HP_Recs_1: {
      id: 1022314,
      payload: (shop) => recommend(shop, 'Recommended for You', shelfAt('as-seen-on-tv').products),
    },
    RN_PDP_Recs_1: {
      id: 1022310,
      payload: (shop, skus) => recommend(shop, 'You May Also Like', similarTo(skus)),
    },
    RN_Cart_Page_Recs: {
      id: 1022316,
      payload: (shop, skus) => recommend(shop, 'Goes Well With', similarTo(skus)),
    },
    RN_HP_Screen_YPF_TB: { id: 1022308, payload: texts },
    RN_HP_Top_PromoBar: { id: 1022309, payload: promotions },
  } satisfies Record<string, Campaign>),
);
