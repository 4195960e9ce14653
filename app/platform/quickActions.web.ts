import { noting } from './journal';
import type { ChosenQuickAction } from './quickActions';

// A browser has no app icon: a shortcut is played by setting this before the start, or by
// dispatching the event afterwards.
declare global {
  var marvixLaunchingQuickAction: ChosenQuickAction | undefined;
  interface WindowEventMap {
    quickActionShortcut: CustomEvent<ChosenQuickAction>;
  }
}

export const { installQuickActions } = noting('quickActions', ['installQuickActions']);

export const launchingQuickAction = () => globalThis.marvixLaunchingQuickAction;

export function onQuickAction(listener: (action: ChosenQuickAction) => void) {
  const notify = (event: CustomEvent<ChosenQuickAction>) => listener(event.detail);
  window.addEventListener('quickActionShortcut', notify);
  return () => window.removeEventListener('quickActionShortcut', notify);
}
