import { AppState } from 'react-native';
import { createListeners } from './listeners';

let leftAt: number | undefined;
let away = 0;
const returns = createListeners();

AppState.addEventListener('change', (state) => {
  const now = performance.now();
  if (state !== 'active') leftAt ??= now;
  else if (leftAt !== undefined) {
    away += now - leftAt;
    leftAt = undefined;
    returns.notify();
  }
});

export const isAway = () => leftAt !== undefined;

/** Calls back when the app is in front again. Returns the way to stop listening. */
export const onReturn = returns.subscribe;

/** A clock that stands still while the app is put away: what changes then has not been on show. */
export const timeInView = (moment = performance.now()) => Math.min(moment, leftAt ?? moment) - away;
