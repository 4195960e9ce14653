/*
 * Follows a won auction from the win to its order or its expiry. `recordWin` stores the win as
 * 'PAY' and either pays it at once or sets a timer for its deadline; the auction cart shows the
 * wins that still have that status.
 */
import { DAY } from '../core/clock.ts';
import { cents } from '../core/money.ts';
import type { Auction } from './auctions.ts';
import { canOrderAtOnce, type Customer, type Shopper } from './customers.ts';
import { placeOrder } from './orders.ts';
import { preferredDelivery } from './preferences.ts';
import type { Line } from './pricing.ts';
import type { ShopState } from './state.ts';

const TIME_TO_PAY = 3 * DAY;

export interface Win {
  customer: Customer;
  auction: Auction;
  /** Whole dollars. */
  price: number;
  isBuyNow?: boolean;
  payBy: number;
  status: 'PAY' | 'Order Created' | 'Expired';
}

/** The lines of the auction cart. */
export const unpaidWins = (shop: ShopState, shopper: Shopper) =>
  shop.wins.filter(({ customer, status }) => customer === shopper && status === 'PAY');

/** Those that are being checked out; all of them while there is no selection. */
export const selectedWins = (shop: ShopState, customer: Customer) =>
  unpaidWins(shop, customer).filter(
    ({ auction }) => customer.auctionCart.selectedSkus?.includes(auction.article.unit.sku) ?? true,
  );

export const lineOfWin = ({ auction, price }: Win): Line => ({
  article: auction.article,
  quantity: 1,
  price: cents(price),
  instalments: 0,
  inInstalments: false,
  origin: 'auction',
});

export function payWin(shop: ShopState, win: Win) {
  const { customer } = win;
  const delivery = preferredDelivery(customer.preferences, 'zelvaauction');
  placeOrder(shop, customer, [lineOfWin(win)], { delivery });
  // Set after the order has been placed, so a win whose order fails with an error stays unpaid.
  win.status = 'Order Created';
}

export function expireWin(shop: ShopState, win: Win) {
  // Payment does not cancel the timer, so a win paid by hand still gets here at its deadline. This
  // check keeps it from turning into an expired one.
  if (win.status !== 'PAY') return;
  win.status = 'Expired';
  // From now on the field holds the moment of expiry, which may be earlier than the deadline first
  // set.
  win.payBy = shop.clock.now();
}

export function recordWin(shop: ShopState, won: Omit<Win, 'payBy' | 'status'>) {
  const win: Win = { ...won, payBy: shop.clock.now() + TIME_TO_PAY, status: 'PAY' };
  shop.wins.unshift(win);
  if (win.customer.wantsAutoPay && canOrderAtOnce(win.customer)) payWin(shop, win);
  else shop.clock.at(win.payBy, () => expireWin(shop, win));
}
