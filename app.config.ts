import type { ExpoConfig } from 'expo/config';
import { FIREBASE_FILES, firebasePlugins, usesFirebase } from './scripts/native/firebase.ts';
import { privacyManifest } from './scripts/native/privacyManifest.ts';
import { universalLinks } from './scripts/native/universalLinks.ts';
import { readDotEnv, readSettings } from './scripts/settings.ts';

const NAME = 'Marvix';
const WHITE = '#FFFFFF';
const ICON_BACKGROUND = '#057BF5';
// The project template asks for these, and the app has no use for them.
const NEEDLESS_PERMISSIONS = [
  'READ_EXTERNAL_STORAGE',
  'WRITE_EXTERNAL_STORAGE',
  'SYSTEM_ALERT_WINDOW',
];
const ADVERTISING_ID = 'com.google.android.gms.permission.AD_ID';
// The payments package logs the payment token and the billing address. The session recorder's SDK
// looks up its own classes by name.
const PROGUARD_RULES = `-assumenosideeffects class android.util.Log {
  public static int v(...);
  public static int d(...);
}
-keep class com.uxcam.** { *; }
-dontwarn com.uxcam.**`;
const SHORTCUT_ICONS = ['my_order', 'wishlist', 'cart'];

const settings = readSettings(process.env, readDotEnv(process.env));
const setting = (name: string) => settings[`MARVIX_${name}`] ?? '';
const answers: Record<string, boolean | undefined> = { yes: true, no: false };
const asset = (name: string) => `./app/assets/${name}.png`;

const firebase = usesFirebase(process.env);
const links = universalLinks(setting('WEB_SHOP_URL'));

const shortcutIcons = <Icon>(iconOf: (name: string) => Icon) =>
  Object.fromEntries(SHORTCUT_ICONS.map((name) => [name, iconOf(`shortcuts/${name}`)]));

const phonePlugins: ExpoConfig['plugins'] = [
  ['expo-splash-screen', { image: asset('splash-icon'), imageWidth: 200, backgroundColor: WHITE }],
  ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
  ['expo-secure-store', { faceIDPermission: false }],
  ['expo-notifications', { icon: asset('notification-icon'), color: ICON_BACKGROUND }],
  ['expo-video', { supportsBackgroundPlayback: false, supportsPictureInPicture: false }],
  [
    'expo-speech-recognition',
    {
      microphonePermission: `${NAME} uses the microphone when you search by voice.`,
      speechRecognitionPermission: `${NAME} turns what you say into a search.`,
    },
  ],
  [
    'expo-quick-actions',
    {
      iosIcons: shortcutIcons(asset),
      androidIcons: shortcutIcons((name) => ({
        foregroundImage: asset(`${name}-adaptive`),
        backgroundColor: WHITE,
      })),
    },
  ],
  [
    '@rnw-community/react-native-payments/app.plugin',
    { merchantIdentifier: setting('APPLE_PAY_MERCHANT_ID') },
  ],
  [
    'expo-build-properties',
    {
      android: {
        extraProguardRules: PROGUARD_RULES,
        extraMavenRepos: [setting('UXCAM_MAVEN_URL')].filter(Boolean),
      },
    },
  ],
  './scripts/native/withLaunchQuickAction.cjs',
  './scripts/native/withLiveFontScale.cjs',
  './scripts/native/withOneShotPosts.cjs',
];

const signInPlugins: ExpoConfig['plugins'] = [
  'expo-apple-authentication',
  [
    '@react-native-google-signin/google-signin',
    { iosUrlScheme: setting('GOOGLE_IOS_CLIENT_ID').split('.').reverse().join('.') },
  ],
  [
    'react-native-fbsdk-next',
    {
      appID: setting('FACEBOOK_APP_ID'),
      clientToken: setting('FACEBOOK_CLIENT_TOKEN'),
      displayName: NAME,
      isAutoInitEnabled: true,
      iosUserTrackingPermission: false,
    },
  ],
];

const config: ExpoConfig = {
  name: NAME,
  slug: 'marvix',
  version: '1.0.0',
  scheme: 'marvixrn',
  icon: asset('icon'),
  // Portrait is locked at start; declaring it here would keep iOS videos from turning.
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: setting('APP_ID'),
    versionCode: Number(setting('BUILD_NUMBER')),
    adaptiveIcon: { foregroundImage: asset('adaptive-icon'), backgroundColor: ICON_BACKGROUND },
    permissions: ['POST_NOTIFICATIONS'],
    blockedPermissions: [
      ...NEEDLESS_PERMISSIONS,
      // Several SDKs ask for it.
      ...(answers[setting('ANDROID_ADVERTISING_ID')] ? [] : [ADVERTISING_ID]),
    ],
    intentFilters: links.intentFilters,
    googleServicesFile: firebase ? FIREBASE_FILES.android : undefined,
  },
  ios: {
    bundleIdentifier: setting('APP_ID'),
    buildNumber: setting('BUILD_NUMBER'),
    appleTeamId: setting('APPLE_TEAM_ID'),
    supportsTablet: true,
    // An iPad ignores the orientation lock of an app that can share the screen. Newer ones always do.
    requireFullScreen: true,
    usesAppleSignIn: true,
    privacyManifests: privacyManifest,
    config: { usesNonExemptEncryption: answers[setting('IOS_NON_EXEMPT_ENCRYPTION')] },
    infoPlist: {
      // Several packages can read the photo library, and the App Store wants to know why.
      NSPhotoLibraryUsageDescription: `${NAME} uses the photos that you choose for a web form.`,
      // A web page's menu offers to save its pictures, and iOS ends an app that has no text for it.
      NSPhotoLibraryAddUsageDescription: `${NAME} saves the pictures that you choose on a web page.`,
      NSCameraUsageDescription: `${NAME} uses the camera when you take a photo for a web form.`,
    },
    associatedDomains: links.associatedDomains,
    googleServicesFile: firebase ? FIREBASE_FILES.ios : undefined,
  },
  web: { bundler: 'metro', output: 'single', favicon: asset('favicon') },
  plugins: [...phonePlugins, ...signInPlugins, ...(firebase ? firebasePlugins : [])],
  // Without granular chunks, whatever two lazy screens share is loaded at the start.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  extra: { settings },
};

export default config;
