/* A made-up deployment, for checking release builds without anybody's real keys. */
import { localSettings } from '../settings.ts';

export const APP_ID = 'com.example.placeholder';
export const APPLE_TEAM_ID = 'PLACEH0LDR';
export const WEB_SHOP_HOST = 'shop.example.com';

const placeholders = Object.entries(localSettings()).map(([name, local]) => [
  name,
  local.startsWith('http:')
    ? local.replace(/^http:\/\/[^/]+/, `https://${WEB_SHOP_HOST}`)
    : `placeholder-${local}`,
]);

export const placeholderRelease: Record<string, string> = {
  ...Object.fromEntries(placeholders),
  MARVIX_RELEASE: '1',
  MARVIX_APP_ID: APP_ID,
  MARVIX_APPLE_TEAM_ID: APPLE_TEAM_ID,
  MARVIX_BUILD_NUMBER: '42',
  MARVIX_GOOGLE_IOS_CLIENT_ID: '1-placeholder.apps.googleusercontent.com',
  MARVIX_APPLE_PAY_MERCHANT_ID: `merchant.${APP_ID}`,
  MARVIX_GOOGLE_PAY_ENVIRONMENT: 'PRODUCTION',
  MARVIX_UXCAM_MAVEN_URL: `https://${WEB_SHOP_HOST}/maven`,
  MARVIX_FACEBOOK_APP_ID: '123456789',
  MARVIX_FACEBOOK_CLIENT_TOKEN: 'placeholder-token',
  MARVIX_IOS_NON_EXEMPT_ENCRYPTION: 'no',
  MARVIX_ANDROID_ADVERTISING_ID: 'yes',
};

export const placeholderServiceFiles = {
  android: JSON.stringify({
    project_info: { project_id: 'placeholder' },
    client: [{ client_info: { android_client_info: { package_name: APP_ID } } }],
  }),
  ios: `<?xml version="1.0" encoding="UTF-8"?>
<plist version="1.0"><dict><key>BUNDLE_ID</key><string>${APP_ID}</string></dict></plist>
`,
};
