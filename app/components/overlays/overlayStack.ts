import { createContext, type Dispatch, type ReactNode, type SetStateAction } from 'react';

export interface OverlayEntry {
  id: string;
  /** A `modal` covers what is under it, a `loader` covers everything, a `hint` nothing. */
  kind: 'modal' | 'loader' | 'hint';
  content: ReactNode;
  /** False while its screen is not in front: it keeps its state, unseen. */
  shown: boolean;
  onBack?: () => void;
}

export const OverlayStackContext = createContext<
  Dispatch<SetStateAction<OverlayEntry[]>> | undefined
>(undefined);

export function withEntry(stack: OverlayEntry[], entry: OverlayEntry) {
  return stack.some(({ id }) => id === entry.id)
    ? stack.map((other) => (other.id === entry.id ? entry : other))
    : [...stack, entry];
}

export const withHidden = (stack: OverlayEntry[], id: string) =>
  stack.map((entry) => (entry.id === id ? { ...entry, shown: false } : entry));

export const without = (stack: OverlayEntry[], id: string) =>
  stack.filter((entry) => entry.id !== id);

/** From the bottom up: in the order of opening, then one loader, however many are asked for. */
export function drawingOrder(stack: OverlayEntry[]) {
  const loader = stack.find(({ kind, shown }) => kind === 'loader' && shown);
  const others = stack.filter(({ kind }) => kind !== 'loader');
  return loader ? [...others, loader] : others;
}
