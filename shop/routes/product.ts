/*
 * Serves a product's detail page, the discount of a product set and the sign-up for stock alerts.
 * The detail route turns the id into an article, lets the shopper's picks move it to another
 * variant of the same product, and hands the result to the response builder. The other two routes
 * resolve skus through the same lookup.
 */
import type { MessageData } from '@/foundation/records/common';
import type { ProductSetDiscountData } from '@/foundation/records/product';
import { productSets } from '../catalogue/notable.ts';
import { refuse } from '../core/refusal.ts';
import { isRecord } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { articleFor, sellable, type Article } from '../model/inventory.ts';
import { isWholeSet } from '../model/offers.ts';
import { choicesOf, productDetail, variantWith } from '../responses/productDetail.ts';

function parsePicks(text: string) {
  try {
    // An ampersand arrives inside the JSON as %26, so {"size":"S%26M"} is read as S&M and can
    // match an option value.
    const picks: unknown = JSON.parse(text.replaceAll('%26', '&'));
    if (isRecord(picks)) return picks;
  } catch {
    // Refused below, like any other text that is no object.
  }
  return refuse('"selectedValues" must be a JSON object.');
}

/** The picks change the variant chosen before; one that names no value of its row is ignored. */
function withPicks(before: Article, picks: Record<string, unknown>): Article {
  const { product } = before;
  // Copied, because the loop below writes into it.
  const choices = { ...choicesOf(before) };
  for (const { id, values } of product.options) {
    choices[id] = values.find(({ value }) => value === picks[id])?.value ?? choices[id];
  }
  // When no variant has this combination, the one chosen before stays.
  return { product, unit: variantWith(product, choices) ?? before.unit };
}

export const productRoutes: Routes = (shop, on) => {
  on.shopper('GET /api/v1/product/detail/:id', ({ params, query, shopper }) => {
    const named = articleFor(params.id);
    const { selectedValues } = query;
    const asked = selectedValues
      ? withPicks(sellable(shop, named), parsePicks(selectedValues))
      : named;
    return { data: productDetail(shop, shopper, asked) };
  });

  on.shopper(
    'GET /api/v1/product/productSetDiscount',
    ({ query }): RouteResponse<ProductSetDiscountData> => {
      const articles = (query.productIds ?? '').split(',').map((sku) => articleFor(sku));
      // The first set that matches decides; without a match the discount is 0, not a refusal.
      const set = productSets.find((candidate) => isWholeSet(candidate, articles));
      return { data: { discount: set?.percentOff ?? 0 } };
    },
  );

  on.customer(
    'PUT /api/v1/product/notifyme/:id',
    ({ params, customer }): RouteResponse<MessageData> => {
      customer.stockAlerts.add(articleFor(params.id).unit.sku);
      const message = 'We will email you as soon as it is back in stock.';
      return { data: { message }, message };
    },
  );
};
