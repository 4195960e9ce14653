import { getCookiesValue, getEmailId } from '@/foundation/storage/accessors';
import { APIPaths } from '../http/APIPaths';
import { plainClient } from '../http/backendAttempt';
import { JSON_CONTENT } from '../http/requestHeaders';

/** Logs at the back end that the app has sent a shopper to the sign-in page. Never fails. */
export async function CheckLogsAutoLogout(error: string) {
  const [email, cookie] = await Promise.all([getEmailId(), getCookiesValue()]);
  await plainClient({
    verb: 'POST',
    path: APIPaths.REMOTE_LOG,
    headers: { Cookie: cookie, ...JSON_CONTENT },
    body: { Error: error, Email: email ?? '' },
  });
}
