/*
 * Answers the shopper's television routes: what is on air, the items aired lately, the hourly
 * slots, and messages to the host. The reads build their records from the shop's state at each
 * call. A message is only checked and thanked for here, without touching that state.
 */
import type { MessageData } from '@/foundation/records/common';
import type {
  MessageToHostRequest,
  LiveTvData,
  RecentItemsData,
} from '@/foundation/records/liveTv';
import { refuse } from '../core/refusal.ts';
import { fieldsOf } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { isEmail, isPhone } from '../model/customers.ts';
import { onAirRecord } from '../responses/onAir.ts';
import { hourSlots, recentItem } from '../responses/recentlyOnAir.ts';

const LAST_ITEMS = 25;

export const liveTvRoutes: Routes = (shop, on) => {
  on.shopper('GET /api/v1/livetv/liveAuction', (): RouteResponse<LiveTvData> => ({
    data: { data: { liveTv: onAirRecord(shop) } },
  }));

  on.shopper('GET /api/v1/livetv/products', ({ shopper }): RouteResponse<RecentItemsData> => {
    // Takes the first 25 entries of the list, or fewer if there are fewer, in the order the shop
    // keeps them.
    const airings = shop.tv.aired.slice(0, LAST_ITEMS);
    return {
      data: { productList: airings.map(({ product }) => recentItem(shop, shopper, product)) },
    };
  });

  on.shopper('GET /api/v1/livetv/hourly/24', ({ shopper }) => ({ data: hourSlots(shop, shopper) }));

  on.shopper('POST /api/v1/comment/postMessageToHost', ({ body }): RouteResponse<MessageData> => {
    const fields = fieldsOf<MessageToHostRequest>(body);
    const sender = fields.optionalText('customerEmailAddress');
    // The text is trimmed for this test, so a message of spaces alone is refused like an empty
    // one.
    if (!fields.optionalText('userComments').trim()) refuse('Please write a message.');
    // The sender may be left out, but one that is given must be an email address or a phone
    // number, though the field is named for the email alone.
    if (sender && !isEmail(sender) && !isPhone(sender)) {
      refuse('Please enter a valid email address or phone number.');
    }
    const message = 'Thank you! Your message is on its way to the host.';
    return { data: { message }, message };
  });
};
