import type { Store, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { LoadAction } from './actionRecords';
import type { Family } from './actionTypes';
import type { Outcome } from './outcome';
import type { RootState } from './rootReducer';

/** Dispatching a LOAD returns a promise of its outcome, which never rejects. */
export type RequestDispatch = <F extends Family>(action: LoadAction<F>) => Promise<Outcome<F>>;

export type AppDispatch = RequestDispatch & ThunkDispatch<unknown, undefined, UnknownAction>;

export type AppStore = { dispatch: AppDispatch } & Store<RootState>;
