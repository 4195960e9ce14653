import { act, fireEvent, screen } from '@testing-library/react-native';
import { getIsWalkthrough, setIsWalkthrough } from '@/foundation/storage/accessors';
import { keyValueStore } from '@/platform/keyValueStore';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import { freezeTimers } from '@/testing/timers';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  ['SKIP', 'Home'],
  ['Create an account', 'Register'],
  ['Log In', 'Login'],
])('"%s" ends the walkthrough for good and opens %s', async (button, page) => {
  await openApp({ at: ['Walkthrough'] });
  await setIsWalkthrough(false);
  await press(button);

  expect(currentRoute().name).toBe(page);
  expect(await getIsWalkthrough()).toBe(true);
});

test('the walkthrough ends even when that cannot be stored', async () => {
  await openApp({ at: ['Walkthrough'] });
  jest.spyOn(keyValueStore, 'write').mockRejectedValueOnce(new Error('The disk is full.'));
  await press('SKIP');
  expect(currentRoute().name).toBe('Home');
});

test('a chosen language holds for the walkthrough that follows the splash', async () => {
  await openApp({ at: ['LanguageSelection'] });
  await setIsWalkthrough(false);
  freezeTimers();
  await press('German');
  await act(() => jest.advanceTimersByTimeAsync(900));
  expect(currentRoute().name).toBe('Splash');

  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(screen.getByRole('heading', { name: 'Günstig einkaufen' })).toBeOnTheScreen();
});

test('the splash leads a customer past the walkthrough', async () => {
  await openApp({ as: 'complete' });
  await setIsWalkthrough(false);
  freezeTimers();
  await goTo('Splash');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(currentRoute().name).toBe('Home');
});
