import { addListener, type UnknownAction } from '@reduxjs/toolkit';
import { shownMessages } from '@/foundation/messages/messageStore';
import type { AppStore } from '@/state/storeTypes';

/** A list that fills with the actions that reach the slices from now on. */
export function recordActions(store: AppStore) {
  const actions: UnknownAction[] = [];
  store.dispatch(
    addListener({ predicate: () => true, effect: (action) => void actions.push(action) }),
  );
  return {
    actions,
    /** The types so far, or those that begin with `stem`. */
    types: (stem = '') => actions.map(({ type }) => type).filter((type) => type.startsWith(stem)),
  };
}

/** What is on show, as "toast: Something went wrong". */
export const messagesOnShow = () => shownMessages().map(({ form, text }) => `${form}: ${text}`);
