import { currentTime } from '@/foundation/clock';
import { claimsOf } from '@/foundation/tokenClaims';

const REFRESH_MARGIN_S = 300;

/** A token that cannot be read is sent as it is: the back end's 401 then starts the refresh. */
export function expiresSoon(token = ''): boolean {
  const { exp } = claimsOf(token);
  return typeof exp === 'number' && exp - Math.floor(currentTime() / 1000) <= REFRESH_MARGIN_S;
}
