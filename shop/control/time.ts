import { DAY, HOUR, MINUTE, SECOND } from '../core/clock.ts';
import { refuse } from '../core/refusal.ts';
import { setLively } from '../model/liveliness.ts';
import type { ShopState } from '../model/state.ts';

type Span = Partial<Record<'days' | 'hours' | 'minutes' | 'seconds', number>>;

export function timeCommands(shop: ShopState) {
  return {
    now: () => shop.clock.now(),

    setLively: ({ on }: { on: boolean }) => setLively(shop, on),

    /** Everything that falls due on the way happens, in its order. */
    advanceClock({ days = 0, hours = 0, minutes = 0, seconds = 0 }: Span) {
      const duration = days * DAY + hours * HOUR + minutes * MINUTE + seconds * SECOND;
      if (!(duration >= 0)) refuse('The clock only turns forward.');
      shop.clock.advance(Math.round(duration));
    },
  };
}
