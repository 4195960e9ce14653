import { AppConfiguration } from '@/foundation/configuration';
import { appBuildNumber, appVersion } from '@/platform/device';
import { newUuid } from '@/platform/uuid';
import type { Session } from '../session/storedSession';
import type { RequestHeaders } from './httpClient';

export const JSON_CONTENT = { 'Content-Type': 'application/json' };

export const requestHeader = (session: Session): RequestHeaders => ({
  'x-api-key': AppConfiguration.xApi_key,
  ...JSON_CONTENT,
  'X-Request-ID': newUuid(),
  appversion: appVersion,
  appbuildnumber: appBuildNumber,
  cookie: session.cookie,
  mobilecookie: session.cookie,
  webcookie: session.webcookie,
  authToken: session.authToken,
  authorization: session.authToken,
  userId: session.userId,
  customerNo: session.customerNo,
});
