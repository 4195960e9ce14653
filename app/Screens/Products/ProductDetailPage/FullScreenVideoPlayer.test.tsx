import { act, fireEvent, screen } from '@testing-library/react-native';
import { noteTouch } from '@/components/basics/taps';
import { LOADING_LIMIT_MS } from '@/components/video/usePlayback';
import { pressBackKey } from '@/testing/backKey';
import { changeAppState } from '@/testing/facilities/appState';
import { videoPlayer } from '@/testing/facilities/video';
import { toldInOrder } from '@/testing/journal';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import { freezeTimers } from '@/testing/timers';

const FAILURE = "We couldn't play this video.";

/**
 * Sends no touch along, which is how a screen reader's press arrives here.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * A press by finger: the touch is noted first, at a place and a time, and the event carries a
 * changed touch. Without these it would count as a press by a screen reader.
 */
const tap = (name: string) => {
  noteTouch({ x: 1, y: 1, at: performance.now(), reach: 40 });
  const event = { nativeEvent: { changedTouches: [{}] } };
  return fireEvent.press(screen.getByRole('button', { name }), event);
};
/**
 * Moves frozen time on, so freezeTimers has to come first. It runs in act, so that what the timers
 * change is rendered before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const openVideo = (video = 'https://shop.test/ring.mp4') =>
  openApp({ at: ['FullScreenVideoPlayer', { video }] });

test('starts muted, and pauses, resumes and replays', async () => {
  await openVideo();
  const player = videoPlayer();
  await player.load();
  expect(player).toMatchObject({ url: 'https://shop.test/ring.mp4', muted: true, playing: true });

  await press('Turn sound on');
  await press('Pause');
  expect(player).toMatchObject({ muted: false, playing: false });

  await press('Play');
  await player.end();
  await press('Replay');
  expect(player).toMatchObject({ replays: 1, playing: true });
});

// Covers both ways out of an interruption: a tap on Play, and a return from the background without
// any tap.
test('after a call it goes on at a tap, or when the shopper comes back to the app', async () => {
  await openVideo();
  const player = videoPlayer();
  await player.load();
  await player.interrupt();
  await press('Play');
  expect(player.playing).toBe(true);

  await player.interrupt();
  await changeAppState('background');
  await changeAppState('active');
  expect(player.playing).toBe(true);
  expect(screen.getByRole('button', { name: 'Pause' })).toBeVisible();
});

test('a short stall does not stop it', async () => {
  await openVideo();
  await videoPlayer().load();
  await videoPlayer().stall();
  expect(videoPlayer().playing).toBe(true);
  expect(screen.getByRole('button', { name: 'Pause' })).toBeVisible();
});

// After 4500 ms the controls have faded, so the first tap leaves the sound off and only shows
// them. One second later they are still there and the same tap works. The second round shows that
// they fade again, and that Pause is held back likewise.
test('a tap on faded controls only brings them back', async () => {
  freezeTimers();
  await openVideo();
  await videoPlayer().load();
  await pass(4500);
  await tap('Turn sound on');
  expect(videoPlayer().muted).toBe(true);
  await pass(1000);
  await tap('Turn sound on');
  expect(videoPlayer().muted).toBe(false);

  await pass(4500);
  await tap('Pause');
  expect(videoPlayer().playing).toBe(true);
});

// Here a single press must work after the same 4500 ms, since someone who can't see the controls
// doesn't know that they have faded.
test('a screen reader presses faded controls at once', async () => {
  await openVideo();
  freezeTimers();
  await videoPlayer().load();
  await pass(4500);
  await press('Turn sound on');
  expect(videoPlayer().muted).toBe(false);
});

// Failure comes by two ways: the player reports it, or the retry goes unanswered until the loading
// limit has passed. The second Try Again can be pressed only if the limit led back to the failure.
test('a video that fails, or never loads, says so and can be tried again', async () => {
  await openVideo();
  await videoPlayer().fail();
  expect(screen.getByText(FAILURE)).toBeVisible();

  freezeTimers();
  await press('Try Again');
  expect(screen.getByRole('progressbar')).toBeVisible();
  await pass(LOADING_LIMIT_MS);
  await press('Try Again');
  await videoPlayer().load();
  expect(screen.queryByText(FAILURE)).toBeNull();
  expect(videoPlayer().playing).toBe(true);
});

// The empty address fails at once, yet the screen has been turned to landscape. Each way of
// leaving must turn it back, not only the player's own button.
test.each([
  ['its button', () => press('Leave full screen')],
  ['the back key', pressBackKey],
  ['a link to elsewhere', () => goTo('Sale')],
])('leaving by %s returns to portrait, also without a video', async (_, leave) => {
  // Reads the latest entry at each call, so the same helper serves before and after leaving.
  const lastLock = () => toldInOrder('orientation').at(-1)?.[0];
  await openVideo('');
  expect(screen.getByText(FAILURE)).toBeVisible();
  expect(lastLock()).toBe('lockLandscape');

  await leave();
  expect(currentRoute().name).not.toBe('FullScreenVideoPlayer');
  expect(lastLock()).toBe('lockPortrait');
});
