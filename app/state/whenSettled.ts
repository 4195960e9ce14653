import { createAction } from '@reduxjs/toolkit';
import type { Family } from './actionTypes';

/** Dispatching it returns a promise that waits for these families' open requests, from any screen. */
export const whenSettled = createAction<Family[]>('WHEN_SETTLED');
