import { addListener, type Action, type UnsubscribeListener } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import type { RequestCreator, SuccessAction } from './actionRecords';
import { APIContants, typeOf, type Family } from './actionTypes';
import { useAppDispatch } from './hooks';

/** Hears each action, even if the next undoes it before a render, or the screen is frozen. */
function useOnAction<A extends Action>(type: A['type'], listener: (action: A) => void) {
  const dispatch = useAppDispatch();
  const latest = useLatest(listener);

  useEffect(() => {
    const subscription = addListener({ type, effect: (action) => latest.current(action as A) });
    // The listener middleware answers this action with the function that unsubscribes.
    return dispatch(subscription) as unknown as UnsubscribeListener;
  }, [dispatch, latest, type]);
}

export function useOnSignOut(listener: () => void) {
  useOnAction(APIContants.USER_LOGOUT, () => listener());
}

/**
 * Hears the successes of a family, whoever asked. Only for keeping what is on show up to date:
 * a screen that acts on an answer asks for it with `useRequest`.
 */
export function useOnAnySuccess<F extends Family>(
  { family }: RequestCreator<F>,
  listener: (action: SuccessAction<F>) => void,
) {
  useOnAction(typeOf(family, 'SUCCESS'), listener);
}
