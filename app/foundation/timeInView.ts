import { AppState } from 'react-native';

let leftAt: number | undefined;
let away = 0;

AppState.addEventListener('change', (state) => {
  const now = performance.now();
  if (state !== 'active') leftAt ??= now;
  else if (leftAt !== undefined) {
    away += now - leftAt;
    leftAt = undefined;
  }
});

/** A clock that stands still while the app is put away: what changes then has not been on show. */
export const timeInView = (moment = performance.now()) => Math.min(moment, leftAt ?? moment) - away;
