/* Prints the `apple-app-site-association` of the release that `.env` describes. */
import { appSiteAssociation } from './native/universalLinks.ts';
import { readDotEnv, readSettings } from './settings.ts';

const settings = readSettings({}, { ...readDotEnv({}), MARVIX_RELEASE: '1' });
const appId = `${settings.MARVIX_APPLE_TEAM_ID}.${settings.MARVIX_APP_ID}`;

console.log(JSON.stringify(appSiteAssociation(appId), null, 2));
