import { waitFor } from '@testing-library/react-native';
import { deployedFirebase } from './deployedFirebase';

const mockSteps: string[] = [];

function mockTrace(name: string) {
  let status = '';
  return {
    start: async () => mockSteps.push(`start ${name}`),
    setHttpResponseCode: (code: number) => (status = ` with ${code}`),
    stop: async () => mockSteps.push(`stop ${name}${status}`),
  };
}

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics() {},
  logEvent: async (_analytics: unknown, name: string) => mockSteps.push(name),
}));
jest.mock('@react-native-firebase/perf', () => ({
  getPerformance() {},
  trace: (_performance: unknown, name: string) => mockTrace(name),
  httpMetric: (_performance: unknown, url: string, verb: string) => mockTrace(`${verb} ${url}`),
}));
jest.mock('@react-native-firebase/remote-config', () => ({
  getRemoteConfig() {},
  fetchAndActivate: () => Promise.reject(new Error('offline')),
  getBoolean: () => true,
}));

const { analytics, performance, fetchFlag } = deployedFirebase;
const expectSteps = (steps: string[]) => waitFor(() => expect(mockSteps).toEqual(steps));

beforeEach(() => void (mockSteps.length = 0));

test("an event named after the back end's title gets a name that Firebase accepts", async () => {
  analytics.recordCustomEvent("TRENDINGNOW_MEN'SWATCHES&BRACELETSFORHIM_TAPPED", {});
  await expectSteps(['TRENDINGNOW_MEN_SWATCHES_BRACELETSFORHIM']);
});

test('a screen trace ends once, at the latest when the next begins', async () => {
  performance.startTrace('Home');
  performance.startTrace('Cart');
  performance.stopTrace();
  performance.stopTrace();
  await expectSteps(['start Home', 'stop Home', 'start Cart', 'stop Cart']);
});

test('a network trace has a full address, and only the current one gets the status', async () => {
  performance.startManualNetworkTrace('api/v1/cart', 'get');
  performance.startManualNetworkTrace('/api/v1/bid', 'post');
  performance.stopManualNetworkTrace(404);
  await expectSteps([
    'start GET http://localhost:4600/api/v1/cart',
    'stop GET http://localhost:4600/api/v1/cart',
    'start POST http://localhost:4600/api/v1/bid',
    'stop POST http://localhost:4600/api/v1/bid with 404',
  ]);
});

test('offline, a flag keeps the value fetched last', async () => {
  expect(await fetchFlag('isHotJarHidden')).toBe(true);
});
