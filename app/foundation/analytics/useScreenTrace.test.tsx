import { fireEvent, screen } from '@testing-library/react-native';
import { AppState, Button } from 'react-native';
import { told, toldInOrder } from '@/testing/journal';
import { renderTwoScreens } from '@/testing/twoScreens';
import { useScreenTrace } from './useScreenTrace';

function Home() {
  const endTrace = useScreenTrace('HomePage');
  return <Button title="Home has loaded" onPress={endTrace} />;
}

function Cart() {
  useScreenTrace('FPCCartPage');
  return null;
}

const homeLoads = () =>
  fireEvent.press(screen.getByText(/home has loaded/i, { includeHiddenElements: true }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the time until the content arrives is reported once', async () => {
  const stack = await renderTwoScreens(Home);
  jest.advanceTimersByTime(350);
  await homeLoads();
  await homeLoads();
  await stack.cover();

  expect(toldInOrder('performance')).toEqual([['startTrace', 'HomePage'], ['stopTrace']]);
  expect(told('monitoring', 'addScreen')).toEqual([['HomePage', 350]]);
});

test("a covered screen's late content does not end the trace of the screen in front", async () => {
  const stack = await renderTwoScreens(Home, Cart);
  await stack.cover();
  await homeLoads();
  expect(toldInOrder('performance').at(-1)).toEqual(['startTrace', 'FPCCartPage']);

  await stack.uncover();
  expect(toldInOrder('performance').slice(-2)).toEqual([['stopTrace'], ['startTrace', 'HomePage']]);
});

test('going to the background ends the trace', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await renderTwoScreens(Home);
  listen.mock.calls.forEach(([, listener]) => listener('background'));

  expect(told('performance', 'stopTrace')).toHaveLength(1);
});
