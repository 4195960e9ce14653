/*
 * Changes the stock and passes the news on. Both ways of changing it write to the shop's stock map
 * first and then announce the item if its product is on air, so that the announcement follows the
 * new number.
 */
import { stockOf, unitsOf, type Article } from './inventory.ts';
import type { ShopState } from './state.ts';
import { announce, isOnAir } from './television.ts';

function alertCustomers(shop: ShopState, { sku, name }: Article['unit']) {
  for (const customer of shop.customers) {
    // `delete` is true only if the customer was waiting for this sku, so an alert is used up by
    // its one mail.
    if (!customer.stockAlerts.delete(sku)) continue;
    const link = `${shop.settings.url}/p/${sku}`;
    shop.sendMail({ to: customer.email, subject: `Back in stock: ${name}`, link });
  }
}

/** For a product with variants, of each of them. Viewers and waiting customers are told. */
export function setStock(shop: ShopState, article: Article, quantity: number) {
  const units = unitsOf(article);
  for (const unit of units) shop.stock.set(unit.sku, quantity);
  // The product's own sku is included, as an alert may be kept under it. A sku that occurs twice
  // sends no second mail, its alert being gone by then.
  if (quantity > 0) [article.product, ...units].forEach((unit) => alertCustomers(shop, unit));
  if (isOnAir(shop, article.product)) announce(shop);
}

export function takeStock(shop: ShopState, article: Article, quantity: number) {
  // Never below zero: taking 5 of 2 leaves 0.
  shop.stock.set(article.unit.sku, Math.max(0, stockOf(shop, article) - quantity));
  if (isOnAir(shop, article.product)) announce(shop);
}
