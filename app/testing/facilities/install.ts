/* Puts the stand-ins of this folder in place of the SDKs, and gives each test a fresh phone. */
/* eslint-disable @typescript-eslint/no-require-imports -- mock factories cannot use imports */
import { configure } from '@testing-library/react-native';
import { Linking, NativeModules, Networking } from 'react-native';
import { journal, note } from '@/platform/journal';
import { answerNotificationRequest, setRemoteFlags } from './device';
import { resetIncomingLinks } from './incomingLinks';
import { forgetLiveMessages } from './liveMessages';
import { messageStore } from './messages';
import { resetNetwork } from './network';
import { answerPaymentSheet, nativePayments } from './payments';
import { launchWithQuickAction } from './quickActions';
import { resetSocialProviders } from './social';
import { resetSpeech } from './speech';

jest.mock('@react-native-community/netinfo', () => require('./network').netInfo);
jest.mock('@react-native-google-signin/google-signin', () => require('./social').googleSdk);
jest.mock('react-native-fbsdk-next', () => require('./social').facebookSdk);
jest.mock('expo-apple-authentication', () => require('./social').appleSdk);
jest.mock('expo-quick-actions', () => require('./quickActions').quickActionsSdk);
jest.mock('expo-notifications', () => require('./device').notificationsSdk);
jest.mock('expo-video', () => require('./video').videoSdk);
jest.mock('expo-speech-recognition', () => require('./speech').speechSdk);
jest.mock('react-freeze', () => require('./freeze'));
jest.mock('@/foundation/messages/messageStore', () => require('./messages').messageStore);
jest.mock('pubnub', () => require('./liveMessages').PubNubClient);
jest.mock('react-native-webview', () => ({ WebView: require('./webView').NativeWebView }));
jest.mock('expo-application', () => ({
  nativeApplicationVersion: require('../../../package.json').version,
  nativeBuildVersion: '1',
  getAndroidId: () => require('./device').DEVICE_ID,
}));

// These only need to be remembered, which their browser twins do.
jest.mock('@/platform/splash', () => require('@/platform/splash.web'));
jest.mock('@/platform/orientation', () => require('@/platform/orientation.web'));

// The default of one second is too short for a busy machine.
configure({ asyncUtilTimeout: 10_000 });

NativeModules.Payments = nativePayments;

beforeEach(() => {
  journal.length = 0;
  Networking.clearCookies = () => note('webView', 'clearCookies');
  Linking.openURL = async (url) => note('links', 'openLink', url);
  answerNotificationRequest(true);
  setRemoteFlags({});
  forgetLiveMessages();
  resetIncomingLinks();
  resetNetwork();
  answerPaymentSheet('cancel');
  launchWithQuickAction(undefined);
  resetSocialProviders();
  resetSpeech();
});

afterAll(messageStore.dismissAllMessages);
