import { act, renderHook } from '@testing-library/react-native';
import { showAlert } from '@/platform/alert';
import { alertShowMessage, showSnackbar, showToastmessage } from './messages';
import { dismissAllMessages, dismissMessage, shownMessages, useShownMessage } from './messageStore';

const texts = () => shownMessages().map((message) => message.text);

beforeEach(() => {
  jest.useFakeTimers();
  dismissAllMessages();
});

test('a toast is headed by its kind and stays for five seconds', () => {
  showToastmessage('error', 'No luck');
  jest.advanceTimersByTime(4999);
  expect(shownMessages()).toMatchObject([{ form: 'toast', title: 'ERROR', text: 'No luck' }]);

  jest.advanceTimersByTime(1);
  expect(shownMessages()).toEqual([]);
});

test('a message replaces the one of its own form only, and gets its full time', () => {
  showToastmessage('error', 'first');
  jest.advanceTimersByTime(4000);
  showSnackbar('beside');
  showToastmessage('error', 'second');
  expect(texts()).toEqual(['beside', 'second']);

  jest.advanceTimersByTime(4999);
  expect(texts()).toEqual(['second']);
});

test('alerts wait for their answer, one after the other', async () => {
  const { result } = await renderHook(() => useShownMessage('alert'));
  await act(() => {
    showAlert('First');
    showAlert('Second');
    jest.advanceTimersByTime(60_000);
  });
  expect(result.current?.title).toBe('First');

  await act(() => dismissMessage(result.current!.id));
  expect(result.current?.title).toBe('Second');
});

test('a delayed alert comes after three seconds, titled "Message" by default', () => {
  alertShowMessage(undefined, 'Hello');
  jest.advanceTimersByTime(2999);
  expect(shownMessages()).toEqual([]);

  jest.advanceTimersByTime(1);
  expect(shownMessages()).toMatchObject([
    { title: 'Message', text: 'Hello', buttons: [{ text: 'OK' }] },
  ]);
});
