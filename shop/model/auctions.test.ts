/*
 * Checks the auction rules from the outside, through the shop's control, and compares its answers
 * with the messages published on the auction's channel. Before each test a new shop opens one
 * auction that runs for 60 seconds with one spare piece, so no test sees the bids of another. A
 * bid without `customer` comes from somebody else, which is how the tests set up competition.
 */
import { notable } from '../catalogue/notable.ts';
import type { Control } from '../control/createControl.ts';
import type { Shop } from '../createShop.ts';
import { AUCTIONS } from '../seed/auctions.ts';
import { stillShop } from '../testing/visit.ts';

const customer = 'pin';
const CUSTOMER = 'Ruth D.';

let shop: Shop;
let control: Control;
let auction: string;
beforeEach(() => {
  shop = stillShop();
  control = shop.control;
  auction = control.openAuction({ sku: notable.plain.sku, seconds: 60, sparePieces: 1 }).id;
});

const lastMessage = () => shop.state.channels.latestOn(auction)?.message;

describe('against a maximum bid of $10', () => {
  // The rival's maximum of 10 stands at a price of 1 when the second offer arrives. A bid of 5 is
  // answered with 6, and an equal maximum loses at 10 because the earlier one wins ties. A plain
  // 15 counts in full, while a maximum of 15 pays just 11, one increment above the beaten 10.
  it.each([
    ['a lower bid', 5, false, false, 6],
    ['the same maximum', 10, true, false, 10],
    ['a higher bid', 15, false, true, 15],
    ['a higher maximum', 15, true, true, 11],
  ])('%s', (_what, amount, isMaximum, isTaken, currentBid) => {
    control.bid({ auction, amount: 10, isMaximum: true });
    const outcome = control.bid({ auction, customer, amount, isMaximum });

    expect(outcome).toMatchObject({ status: isTaken, currentBid });
    expect(outcome.code).toBe(isTaken ? undefined : 3);
    // The refusal proposes the next possible bid, which is one increment of 1 above the price.
    expect(outcome.bidData?.bid1).toBe(isTaken ? undefined : currentBid + 1);
    expect(control.auction({ auction }).leader === CUSTOMER).toBe(isTaken);
    expect(lastMessage()).toMatchObject({ auction: [{ bestBid: { amount: currentBid } }] });
  });
});

it('announces every bid of a contest between maximum bids', () => {
  const heard: unknown[] = [];
  control.bid({ auction, amount: 10, isMaximum: true });
  // Listening starts after the opening bid, so `heard` holds just the two messages of the contest:
  // the customer's 5, then the rival's automatic 6.
  shop.state.channels.listen(({ message }) => heard.push(message));
  control.bid({ auction, customer, amount: 5 });

  expect(heard).toMatchObject([
    { auction: [{ bidsCount: 2, bestBid: { amount: 5, customerName: CUSTOMER, maxBid: false } }] },
    { auction: [{ bidsCount: 3, bestBid: { amount: 6, maxBidAmount: 10 } }] },
  ]);
});

it('lets the leader raise a maximum without raising the price', () => {
  control.bid({ auction, customer });
  // The leader does not compete with their own bid, so the price stays at 1 until the rival's 7
  // makes the maximum answer with 8.
  control.bid({ auction, customer, amount: 20, isMaximum: true });
  expect(control.auction({ auction }).currentBid).toBe(1);

  control.bid({ auction, amount: 7 });
  expect(control.auction({ auction })).toMatchObject({ leader: CUSTOMER, currentBid: 8 });
});

it('refuses bids that are too low, too late or for the wrong country', () => {
  control.bid({ auction, amount: 4 });

  // The price stands at 4 with an increment of 1, so an equal bid is too low and the answer names
  // 5.
  expect(control.bid({ auction, customer, amount: 4 })).toMatchObject({ code: 1, amount: 5 });
  expect(control.bid({ auction: AUCTIONS.lost, customer }).status).toBe(false);
  expect(control.bid({ auction: AUCTIONS.notToCanada, customer: 'canadian' }).status).toBe(false);
});

it('has the win in the cart when the end is announced, until the deadline passes', () => {
  let linesAtMessage = 0;
  control.bid({ auction, customer });
  // The cart is read inside the listener, because reading it afterwards would not show whether the
  // win was recorded before the message went out.
  shop.state.channels.listen(() => {
    linesAtMessage = control.auctionCart({ customer }).products.length;
  });

  control.advanceClock({ seconds: 60 });
  expect(lastMessage()).toMatchObject({ auction: [{ bestBid: { winner: true } }] });
  expect(linesAtMessage).toBe(1);

  // Once the deadline has passed, the win stays in the list as expired but leaves the cart.
  control.advanceClock({ days: 3 });
  expect(control.wins({ customer })).toMatchObject([{ status: 'Expired' }]);
  expect(control.auctionCart({ customer }).products).toEqual([]);
});

it('fails without bids', () => {
  control.endAuction({ auction });

  expect(lastMessage()).toMatchObject({
    auction: [{ status: 'FAILED', bidsCount: 0, bestBid: { customer: '', winner: false } }],
  });
});

it('turns a win into an order when Auto Pay is on', () => {
  control.setAutoPay({ customer, on: true });
  // A plain bid is taken at its full amount even though 1 would have been enough, so the order
  // line costs 12.
  control.bid({ auction, customer, amount: 12 });
  control.endAuction({ auction });

  expect(control.wins({ customer })).toMatchObject([{ status: 'Order Created' }]);
  expect(control.newOrders()).toMatchObject([{ lines: [{ price: 12 }] }]);
});

it('sells its spare pieces at once and goes on', () => {
  control.buyNow({ auction, customer });

  expect(control.wins({ customer })).toMatchObject([{ isBuyNow: true, price: 18 }]);
  expect(control.auction({ auction }).status).toBe('ACTIVE');
  // The auction opened with a single spare piece, and the first purchase took it.
  expect(() => control.buyNow({ auction, customer })).toThrow('no longer');
});

it('starts the complete customer with wins of every kind', () => {
  const statuses = control.wins({ customer: 'complete' }).map((win) => [win.auction, win.status]);

  // Keyed by auction, so the order of the wins does not matter, but an additional auction would
  // fail the comparison.
  expect(Object.fromEntries(statuses)).toEqual({
    [AUCTIONS.wonUnpaid]: 'PAY',
    [AUCTIONS.alsoWonUnpaid]: 'PAY',
    [AUCTIONS.boughtNow]: 'PAY',
    [AUCTIONS.wonAndPaid]: 'Order Created',
    [AUCTIONS.wonAndExpired]: 'Expired',
  });
});
