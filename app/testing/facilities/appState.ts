import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** Sends the app to the background or brings it back. The preset's `AppState` only records. */
export async function changeAppState(state: AppStateStatus) {
  const { calls, results } = jest.mocked(AppState.addEventListener).mock;
  const listening = calls.filter(
    ([event], index) => event === 'change' && results[index]?.value.remove.mock.calls.length === 0,
  );
  await act(async () => listening.forEach(([, listener]) => listener(state)));
}
