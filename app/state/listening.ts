import { addListener, type Action, type UnsubscribeListener } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import type {
  ErrorAction,
  FailAction,
  NamedFields,
  RequestCreator,
  SuccessAction,
} from './actionRecords';
import { APIContants, typeOf, type Family } from './actionTypes';
import { useAppDispatch } from './hooks';

/** Subscribes to an action. Unlike a selector it fires for each one, also on a frozen screen. */
function useOnAction<A extends Action>(type: A['type'], listener: (action: A) => void) {
  const dispatch = useAppDispatch();
  const latest = useLatest(listener);

  useEffect(() => {
    const subscription = addListener({ type, effect: (action) => latest.current(action as A) });
    // The listener middleware returns the unsubscribe function from this dispatch.
    return dispatch(subscription) as unknown as UnsubscribeListener;
  }, [dispatch, latest, type]);
}

export function useOnSignOut(listener: () => void) {
  useOnAction(APIContants.USER_LOGOUT, () => listener());
}

/**
 * Subscribes to a family's successes from any screen. Use it only to keep displayed data up to
 * date: a screen that acts on a response sends the request itself, with `useRequest`.
 */
export function useOnAnySuccess<F extends Family>(
  { family }: RequestCreator<F>,
  listener: (action: SuccessAction<F>) => void,
) {
  useOnAction<SuccessAction<F>>(typeOf(family, 'SUCCESS'), (action) => {
    if (!action.meta?.isRefused) listener(action);
  });
}

/**
 * Subscribes to a family's refusals and failures from any screen. Either way the data on show may be
 * out of date.
 */
export function useOnAnyFailure<F extends Family>(
  { family }: RequestCreator<F>,
  listener: (about: NamedFields) => void,
) {
  useOnAction<SuccessAction<F>>(typeOf(family, 'SUCCESS'), (action) => {
    if (action.meta?.isRefused) listener(action);
  });
  useOnAction<FailAction<F>>(typeOf(family, 'FAIL'), listener);
  useOnAction<ErrorAction<F>>(typeOf(family, 'ERROR'), listener);
}

/** Called when any request of a family has ended, well or badly, whoever sent it. */
export function useOnAnyOutcome<F extends Family>(
  { family }: RequestCreator<F>,
  listener: () => void,
) {
  useOnAction(typeOf(family, 'SUCCESS'), () => listener());
  useOnAction(typeOf(family, 'FAIL'), () => listener());
  useOnAction(typeOf(family, 'ERROR'), () => listener());
}
