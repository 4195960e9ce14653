import { AccessibilityInfo, type HostInstance } from 'react-native';
import { announce, takeScreenReaderFocus } from './screenReader';

test.each(['after', 'before'])('what is said just %s a move waits for it', (when) => {
  jest.useFakeTimers();
  const heard: unknown[] = [];
  const { sendAccessibilityEvent, announceForAccessibilityWithOptions } = AccessibilityInfo;
  jest.mocked(sendAccessibilityEvent).mockImplementation(() => heard.push('Add To Cart, button'));
  jest.mocked(announceForAccessibilityWithOptions).mockImplementation((text) => heard.push(text));

  if (when === 'before') announce('Added to your cart.');
  takeScreenReaderFocus({} as HostInstance);
  if (when === 'after') announce('Added to your cart.');
  jest.advanceTimersByTime(1000);
  expect(heard).toEqual(['Add To Cart, button', 'Added to your cart.']);
  jest.useRealTimers();
});
