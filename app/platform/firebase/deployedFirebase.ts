import type { HttpMethod, HttpMetric, PerformanceTrace } from '@react-native-firebase/perf';
import { AppConfiguration } from '@/foundation/configuration';
import type { Analytics, EventParams, FirebaseServices, Performance } from './firebaseServices';
import { lazySdk } from './lazySdk';

const withAnalytics = lazySdk(() => import('@react-native-firebase/analytics'));
const withPerformance = lazySdk(() => import('@react-native-firebase/perf'));

/** Firebase refuses any other name, and some names are built from the back end's titles. */
const acceptableName = (name: string) => name.replace(/\W/g, '_').slice(0, 40);

function record(name: string, params: EventParams) {
  withAnalytics((sdk) => sdk.logEvent(sdk.getAnalytics(), acceptableName(name), params));
}

const analytics: Analytics = {
  recordScreenView: (params) => record('screen_view', params),
  recordViewItem: (params) => record('view_item', params),
  recordAddToCart: (params) => record('add_to_cart', params),
  recordViewCart: (params) => record('view_cart', params),
  recordBeginCheckout: (params) => record('begin_checkout', params),
  recordPurchase: (params) => record('purchase', params),
  recordCampaignDetails: (params) => record('campaign_details', params),
  recordCustomEvent: record,
};

let screenTrace: PerformanceTrace | undefined;
let networkTrace: HttpMetric | undefined;

function endScreenTrace() {
  const ended = screenTrace;
  screenTrace = undefined;
  return ended?.stop();
}

/** A trace that ends without a status is released, and Firebase does not report it. */
function endNetworkTrace(statusCode?: number) {
  const ended = networkTrace;
  networkTrace = undefined;
  if (statusCode) ended?.setHttpResponseCode(statusCode);
  return ended?.stop();
}

const fullAddress = (url: string) =>
  /^https?:/.test(url) ? url : `${AppConfiguration.baseURL}/${url.replace(/^\//, '')}`;

const performance: Performance = {
  startTrace(name) {
    withPerformance(endScreenTrace);
    withPerformance((sdk) => {
      screenTrace = sdk.trace(sdk.getPerformance(), name);
      return screenTrace.start();
    });
  },
  stopTrace: () => withPerformance(endScreenTrace),
  startManualNetworkTrace(url, method) {
    withPerformance(() => endNetworkTrace());
    withPerformance((sdk) => {
      const verb = method.toUpperCase() as HttpMethod;
      networkTrace = sdk.httpMetric(sdk.getPerformance(), fullAddress(url), verb);
      return networkTrace.start();
    });
  },
  stopManualNetworkTrace: (statusCode) => withPerformance(() => endNetworkTrace(statusCode)),
};

async function fetchFlag(name: string) {
  const sdk = await import('@react-native-firebase/remote-config');
  const remoteConfig = sdk.getRemoteConfig();
  // Offline, the values fetched last still hold.
  await sdk.fetchAndActivate(remoteConfig).catch(() => {});
  return sdk.getBoolean(remoteConfig, name);
}

export const deployedFirebase: FirebaseServices = { analytics, performance, fetchFlag };
