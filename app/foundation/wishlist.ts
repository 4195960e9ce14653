import type { HomeResources } from '@/foundation/records/home';

/** Nothing if the product may be among those that the response leaves out. */
export function isWished({ products, totalProduct }: HomeResources['wishlist'], sku: string) {
  if (products.some(({ product }) => String(product?.sku) === sku)) return true;
  return products.length < totalProduct ? undefined : false;
}
