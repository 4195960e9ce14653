import { getCookiesValue, getEmailId } from '@/foundation/storage/accessors';
import { APIPaths } from '../http/APIPaths';
import { plainClient } from '../http/backendAttempt';
import { JSON_CONTENT } from '../http/requestHeaders';

export async function readLogSender() {
  const [email, cookie] = await Promise.all([getEmailId(), getCookiesValue()]);
  return { email, cookie };
}

type LogSender = Awaited<ReturnType<typeof readLogSender>>;

/** Logs at the back end that the app has sent a shopper to the sign-in page. Never fails. */
export async function CheckLogsAutoLogout(error: string, sender?: LogSender) {
  const { email, cookie } = sender ?? (await readLogSender());
  await plainClient({
    verb: 'POST',
    path: APIPaths.REMOTE_LOG,
    headers: { Cookie: cookie, ...JSON_CONTENT },
    body: { Error: error, Email: email ?? '' },
  });
}
