import type { Action } from 'expo-quick-actions';
import { act } from 'react';
import { note } from '@/platform/journal';
import type { ChosenQuickAction } from '@/platform/quickActions';

const listeners = new Set<(action: Action) => void>();
let launching: Action | undefined;

export const quickActionsSdk = {
  __esModule: true,
  get initial() {
    return launching;
  },
  setItems: async (actions: Action[]) => note('quickActions', 'setItems', actions),
  addListener(listener: (action: Action) => void) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};

/** To be called before the app is rendered. */
export function launchWithQuickAction(action: ChosenQuickAction | undefined) {
  launching = action && { id: action.type, title: action.title };
}

export async function chooseQuickAction({ type, title }: ChosenQuickAction) {
  await act(async () => listeners.forEach((listener) => listener({ id: type, title })));
}
