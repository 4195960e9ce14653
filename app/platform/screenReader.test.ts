import { AccessibilityInfo, type HostInstance } from 'react-native';
import { announce, takeScreenReaderFocus } from './screenReader';

test('what is said waits for the moving focus, which would cut it off', () => {
  jest.useFakeTimers();
  const heard: unknown[] = [];
  const { sendAccessibilityEvent, announceForAccessibilityWithOptions } = AccessibilityInfo;
  jest.mocked(sendAccessibilityEvent).mockImplementation(() => heard.push('Add To Cart, button'));
  jest.mocked(announceForAccessibilityWithOptions).mockImplementation((text) => heard.push(text));

  takeScreenReaderFocus({} as HostInstance);
  announce('Added to your cart.');
  jest.advanceTimersByTime(1000);
  expect(heard).toEqual(['Add To Cart, button', 'Added to your cart.']);
  jest.useRealTimers();
});
