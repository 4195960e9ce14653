/*
 * Drives the message store through the functions that pages call and reads back the texts on show.
 * Fake timers stand for the time that passes, while the app state, the connection and the page in
 * front are changed by hand. The expected times are exact to the millisecond, so a change of a
 * duration shows up here.
 */
import { act, renderHook } from '@testing-library/react-native';
import { navigationRef } from '@/foundation/navigation/navigationService';
import { showAlert } from '@/platform/alert';
import { changeAppState } from '@/testing/facilities/appState';
import { hideSnackbar, showPlainToast, showPurchaseMessage, showSnackbar } from './messages';
import {
  dismissAllMessages,
  dismissMessagesOfLastPage,
  dismissMessage,
  shownMessages,
  useShownMessage,
} from './messageStore';
import { setOffline } from './offline';

const texts = () => shownMessages().map((message) => message.text);

beforeEach(() => {
  jest.useFakeTimers();
  // The messages live in the module, so those of one test would otherwise still be there in the
  // next.
  dismissAllMessages();
});

test('a message replaces the one of its own form only, and gets its full time', () => {
  showSnackbar('first', { length: 'long' });
  jest.advanceTimersByTime(4000);
  showPlainToast('beside');
  showSnackbar('second', { length: 'long' });
  expect(texts()).toEqual(['beside', 'second']);

  // Counted from the second message. With the first one's timer it would have ended after 1000 ms,
  // as 4000 of the 5000 had passed.
  jest.advanceTimersByTime(4999);
  expect(texts()).toEqual(['second']);
  jest.advanceTimersByTime(1);
  expect(texts()).toEqual([]);
});

test('an important message is replaced only by another one', () => {
  showPurchaseMessage('first order');
  // This one joins the order instead of replacing it; the next order then removes both.
  showSnackbar('lesser');
  showPurchaseMessage('second order');
  // Dropped, because an important message with the same text is already on show.
  showSnackbar('second order');
  expect(texts()).toEqual(['second order']);

  showPurchaseMessage('third order');
  hideSnackbar();
  jest.advanceTimersByTime(5000);
  expect(texts()).toEqual(['third order']);
});

test('a message ends with its page, but not with the one that its own action has closed', () => {
  let page = 'form';
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockImplementation(() => ({ key: page, name: '' }));
  const goTo = (next: string) => {
    page = next;
    dismissMessagesOfLastPage();
  };
  showPurchaseMessage('ordered');
  showSnackbar('saved');
  // No time has passed since the messages came, so they do not belong to a page yet, and this
  // navigation counts as part of their own action.
  goTo('list');
  jest.advanceTimersByTime(1000);
  expect(texts()).toEqual(['ordered', 'saved']);

  // After 1000 ms, more than `OWN_ACTION_MS`, "saved" belongs to the list and leaves with it. The
  // order stays because it is important.
  goTo('product');
  expect(texts()).toEqual(['ordered']);

  // Nobody has read it yet.
  showSnackbar('a change was lost', { length: 'long', isOfChange: true });
  // Long enough to tie an ordinary snackbar to its page, but one about a change waits for
  // `NOTICED_MS`.
  jest.advanceTimersByTime(1000);
  goTo('checkout');
  expect(texts()).toEqual(['ordered', 'a change was lost']);
  // That makes 2500 ms in all, by which time the message has joined the page and leaves with it.
  jest.advanceTimersByTime(1500);
  goTo('confirmation');
  expect(texts()).toEqual(['ordered']);
});

test("a message's time runs only while the app is in front", async () => {
  showPurchaseMessage('unconfirmed');
  jest.advanceTimersByTime(9000);
  await changeAppState('background');
  // The timer runs out 1000 ms into this, but ends nothing while the app is away.
  jest.advanceTimersByTime(60_000);
  await changeAppState('active');
  // The return starts the full 10,000 ms again, not just the 1000 that were left.
  jest.advanceTimersByTime(9999);
  expect(texts()).toEqual(['unconfirmed']);
  jest.advanceTimersByTime(1);
  expect(texts()).toEqual([]);
});

test('what became of an order still shows after a tunnel, and nothing else does', async () => {
  showPurchaseMessage('unconfirmed');
  jest.advanceTimersByTime(5000);
  // For an important message, each change of the connection restarts the timer, and one that runs
  // out offline ends nothing. The ordinary snackbar below has no such reprieve.
  setOffline(true);
  showSnackbar('No Internet connection Available');
  jest.advanceTimersByTime(60_000);
  expect(texts()).toEqual(['unconfirmed']);
  setOffline(false);
  jest.advanceTimersByTime(9999);
  expect(texts()).toEqual(['unconfirmed']);
  jest.advanceTimersByTime(1);
  expect(texts()).toEqual([]);
});

test('alerts wait for their answer, one after the other', async () => {
  const { result } = await renderHook(() => useShownMessage('alert'));
  await act(() => {
    showAlert('First');
    showAlert('Second');
    // A queued message gets no timer, so a minute changes nothing.
    jest.advanceTimersByTime(60_000);
  });
  expect(result.current?.title).toBe('First');

  // Both alerts are in the store all along. The hook finds the first of its form, so dismissing
  // that one uncovers the next.
  await act(() => dismissMessage(result.current!.id));
  expect(result.current?.title).toBe('Second');
});
