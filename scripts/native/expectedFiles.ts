/* What the configuration and its plugins should have written: texts by file. */
import { APP_ID, APPLE_TEAM_ID, WEB_SHOP_HOST } from './placeholders.ts';

export type ExpectedFiles = Record<string, string[]>;

const ANDROID = 'android/app/src/main';
const IOS = 'ios/Marvix';

const shortcutIcons = ['my_order', 'wishlist', 'cart'].flatMap((name) => [
  [`${ANDROID}/res/mipmap-anydpi-v26/${name}.xml`, ['<adaptive-icon']],
  [`${IOS}/Images.xcassets/${name}.imageset/Contents.json`, ['3x']],
]);

export const inEveryBuild: ExpectedFiles = {
  // Without R8's optimisation, the rule below would have no effect.
  'android/app/build.gradle': ['getDefaultProguardFile("proguard-android-optimize.txt")'],
  'android/gradle.properties': ['android.enableMinifyInReleaseBuilds=true'],
  'android/app/proguard-rules.pro': ['android.util.Log', 'int d(...)', 'com.uxcam'],
  [`${ANDROID}/AndroidManifest.xml`]: [
    'android:scheme="marvixrn"',
    '|fontScale"',
    'android.permission.POST_NOTIFICATIONS',
    'android.permission.RECORD_AUDIO',
    'android.speech.RecognitionService',
    'android.permission.SYSTEM_ALERT_WINDOW" tools:node="remove"',
    'com.facebook.sdk.ApplicationId',
    'com.google.android.gms.wallet.api.enabled',
    'secure_store_backup_rules',
    '@drawable/notification_icon',
  ],
  [`${ANDROID}/res/mipmap-anydpi-v26/ic_launcher.xml`]: ['ic_launcher_foreground'],
  [`${ANDROID}/res/values/strings.xml`]: ['user_interface_style" translatable="false">light<'],
  [`${ANDROID}/res/values/styles.xml`]: ['splashscreen_logo'],
  [`${IOS}/Info.plist`]: [
    '<string>marvixrn</string>',
    'UIInterfaceOrientationLandscapeLeft',
    'UIInterfaceOrientationMaskPortrait',
    'when you search by voice',
    'NSSpeechRecognitionUsageDescription',
    'NSCameraUsageDescription',
    'NSPhotoLibraryUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'FacebookAppID',
    '<key>UIViewControllerBasedStatusBarAppearance</key>\n    <true/>',
  ],
  [`${IOS}/PrivacyInfo.xcprivacy`]: [
    'NSPrivacyCollectedDataTypePaymentInfo',
    '<key>NSPrivacyTracking</key>\n    <false/>',
  ],
  [`${IOS}/SceneDelegate.swift`]: ['import ExpoQuickActions', '[.shortcutItem: item]'],
  [`${IOS}/Marvix.entitlements`]: [
    'com.apple.developer.applesignin',
    'aps-environment',
    'com.apple.developer.in-app-payments',
  ],
  [`${IOS}/Images.xcassets/AppIcon.appiconset/Contents.json`]: ['.png'],
  [`${IOS}/SplashScreen.storyboard`]: ['SplashScreenLogo'],
  ...Object.fromEntries(shortcutIcons),
};

export const fromTheSettings: ExpectedFiles = {
  'android/app/build.gradle': [`applicationId '${APP_ID}'`, 'versionCode 42'],
  'android/gradle.properties': [`https://${WEB_SHOP_HOST}/maven`],
  [`${ANDROID}/AndroidManifest.xml`]: [
    'android:autoVerify="true"',
    `android:host="${WEB_SHOP_HOST}"`,
    'android:path="/"',
    'android:path="/cart"',
    'android:pathPattern="/.*/cart"',
  ],
  [`${ANDROID}/java/${APP_ID.replaceAll('.', '/')}/MainApplication.kt`]: ['isOneShot() = true'],
  [`${ANDROID}/res/values/strings.xml`]: ['123456789', 'placeholder-token'],
  'ios/Marvix.xcodeproj/project.pbxproj': [APP_ID, `DEVELOPMENT_TEAM = ${APPLE_TEAM_ID}`],
  [`${IOS}/Info.plist`]: [
    '<string>42</string>',
    'com.googleusercontent.apps.1-placeholder',
    'fb123456789',
    '<key>ITSAppUsesNonExemptEncryption</key>\n    <false/>',
  ],
  [`${IOS}/Marvix.entitlements`]: [`applinks:${WEB_SHOP_HOST}`, `merchant.${APP_ID}`],
};

/** Unless a setting allows the advertising id. */
export const withoutAdvertisingId: ExpectedFiles = {
  [`${ANDROID}/AndroidManifest.xml`]: [
    'com.google.android.gms.permission.AD_ID" tools:node="remove"',
  ],
};

export const forFirebase: ExpectedFiles = {
  'android/app/google-services.json': [APP_ID],
  'android/app/build.gradle': ['com.google.gms.google-services', 'firebase-perf'],
  [`${IOS}/GoogleService-Info.plist`]: [APP_ID],
  [`${IOS}/AppDelegate.swift`]: ['import FirebaseCore', 'FirebaseApp.configure()'],
  'ios/Podfile': ['$RNFirebaseDisableSPM = true'],
  'ios/Podfile.properties.json': ['"ios.useFrameworks": "static"'],
};
