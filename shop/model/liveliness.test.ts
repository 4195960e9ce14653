/*
 * Runs a shop with simulated customers and checks what they do: the same messages for the same
 * seed, falling prices on TV, auctions that keep coming, and silence once calmed. The tests move
 * time with `advanceClock`, so hours of shop life need no waiting.
 */
import { notable } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { stillShop } from '../testing/visit.ts';

/**
 * Listens only while the clock is turned, so messages sent while the shop was set up are not
 * collected.
 */
function messagesIn(shop: Shop, ...turns: { minutes: number }[]) {
  const messages: unknown[] = [];
  const stop = shop.state.channels.listen(({ message }) => messages.push(message));
  turns.forEach(shop.control.advanceClock);
  stop();
  return messages;
}

const lively = (seed = 1) => stillShop({ lively: true, seed });

it('does the same for the same seed, however the clock is turned', () => {
  const atOnce = messagesIn(lively(), { minutes: 10 });

  expect(atOnce.length).toBeGreaterThan(100);
  expect(messagesIn(lively(), { minutes: 3 }, { minutes: 7 })).toEqual(atOnce);
  expect(messagesIn(lively(2), { minutes: 10 })).not.toEqual(atOnce);
});

it('lowers the price on TV, then presents the next item', () => {
  const { control } = lively();
  const before = control.onAir();

  // Two minutes stay within the three that an item has on air. Two more go past them, so another
  // item must be showing.
  control.advanceClock({ minutes: 2 });
  expect(control.onAir().currentPrice).toBeLessThan(Number(before.currentPrice));
  control.advanceClock({ minutes: 2 });
  expect(control.onAir().productIDs).not.toContain(before.productIDs[0]);
});

it('still has auctions and a show after a long day', () => {
  const { control } = lively();
  control.advanceClock({ hours: 16 });

  // Lower than the target of 72, because auctions keep ending while new ones open one at a time.
  expect(control.auctions().filter(({ status }) => status === 'ACTIVE').length).toBeGreaterThan(50);
  expect(control.onAir().products[0]?.stock).toBeGreaterThan(0);
});

it('still shows an auction that somebody has bought from', () => {
  const { control } = lively();
  const { sku } = notable.plain;
  const auction = control.openAuction({ sku, seconds: 60, sparePieces: 1 }).id;
  control.buyNow({ auction, customer: 'empty' });
  control.advanceClock({ hours: 3 });

  expect(control.auction({ auction }).status).not.toBe('ACTIVE');
});

it('falls silent when calmed', () => {
  const shop = lively();
  shop.control.setLively({ on: false });

  expect(messagesIn(shop, { minutes: 4 })).toEqual([]);
});
