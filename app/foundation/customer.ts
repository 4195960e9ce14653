import { useSyncExternalStore } from 'react';
import { createListeners } from './listeners';

/** The number of the customer who is signed in, known before the first page opens. None for a guest. */
let customerNo: string | undefined;
const listeners = createListeners();

export const currentCustomer = () => customerNo;

export function setCurrentCustomer(number: string | undefined) {
  customerNo = number;
  listeners.notify();
}

export const useCurrentCustomer = () => useSyncExternalStore(listeners.subscribe, currentCustomer);
