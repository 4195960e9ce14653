import { currentTime } from '@/foundation/clock';

const REFRESH_MARGIN_S = 300;

/** A token that cannot be read is sent as it is: the back end's 401 then starts the refresh. */
export function expiresSoon(token: string | undefined): boolean {
  const expiry = token ? expiryOf(token) : undefined;
  return expiry !== undefined && expiry - Math.floor(currentTime() / 1000) <= REFRESH_MARGIN_S;
}

function expiryOf(token: string): number | undefined {
  const [, claims = ''] = token.split('.');
  try {
    const base64 = claims.replaceAll('-', '+').replaceAll('_', '/');
    const padded = base64.padEnd(Math.ceil(base64.length / 4) * 4, '=');
    const { exp } = JSON.parse(atob(padded)) as { exp?: unknown };
    return typeof exp === 'number' ? exp : undefined;
  } catch {
    return undefined;
  }
}
