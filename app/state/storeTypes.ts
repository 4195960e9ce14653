import type { Store, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { LoadAction } from './actionRecords';
import type { Family } from './actionTypes';
import type { Outcome } from './outcome';
import type { RootState } from './rootReducer';
import type { whenSettled } from './whenSettled';

type WaitDispatch = (action: ReturnType<typeof whenSettled>) => Promise<unknown>;

/** Dispatching a LOAD returns a promise of its outcome, which never rejects. */
type LoadDispatch = <F extends Family>(action: LoadAction<F>) => Promise<Outcome<F>>;

export type RequestDispatch = LoadDispatch & WaitDispatch;

export type AppDispatch = RequestDispatch & ThunkDispatch<unknown, undefined, UnknownAction>;

export type AppStore = { dispatch: AppDispatch } & Store<RootState>;
