import { cents } from '../core/money.ts';
import { articleFor } from '../model/inventory.ts';
import type { ShopState } from '../model/state.ts';
import { changeOffer, goOffAir, presentNextItem, putOnAir } from '../model/television.ts';
import { onAirRecord } from '../responses/onAir.ts';

/** The studio. `setStock` and `sellOut` reach viewers too. */
export function televisionCommands(shop: ShopState) {
  return {
    onAir: () => onAirRecord(shop),

    /** Without a sku, the next item of the programme. */
    putOnAir({ sku }: { sku?: string } = {}) {
      if (sku) putOnAir(shop, articleFor(sku).product);
      else presentNextItem(shop);
    },

    goOffAir: () => goOffAir(shop),

    setTvPrice: ({ price }: { price: number }) => changeOffer(shop, { price: cents(price) }),

    /** 0 withdraws the offer. */
    setTvInstalments: ({ count }: { count: number }) => changeOffer(shop, { instalments: count }),

    /** Any message on any channel, for forms that the shop would never send. */
    publish: ({ channel, message }: { channel: string; message: unknown }) =>
      shop.channels.publish(channel, message),
  };
}
