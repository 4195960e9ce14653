import { isListening, say } from '@/testing/facilities/speech';
import { listenToSpeech } from './speech';

const permissionAnswered = () => new Promise((resolve) => setImmediate(resolve));

async function listen() {
  const listener = { onResult: jest.fn(), onQuiet: jest.fn(), onFailure: jest.fn() };
  const listening = listenToSpeech(listener);
  await permissionAnswered();
  return { ...listener, ...listening };
}

test('the last to ask gets the words, and the one before cannot end its turn', async () => {
  const first = await listen();
  const second = await listen();
  expect(first.onQuiet).toHaveBeenCalled();

  first.stop();
  first.cancel();
  expect(isListening()).toBe(true);
  await say('opal');
  expect(second.onResult).toHaveBeenCalledWith('opal');
  expect(first.onResult).not.toHaveBeenCalled();
  expect(first.onFailure).not.toHaveBeenCalled();
});

test('what was said before a stop is still recognised', async () => {
  const { stop, onResult } = await listen();
  stop();
  await say('opal');
  expect(onResult).toHaveBeenCalledWith('opal');
});

test.each(['stop', 'cancel'] as const)('a %s during the permission prompt holds', async (end) => {
  listenToSpeech({ onResult() {}, onQuiet() {}, onFailure() {} })[end]();
  await permissionAnswered();
  expect(isListening()).toBe(false);
});
