import type { HostInstance, Role } from 'react-native';

/** A region that appears together with its text stays silent, and a moving focus interrupts it. */
const DELAY_MS = 100;
const KEPT_MS = 7000;

/** The closed shadow root keeps what is announced apart from the page's own texts. */
function createRegion() {
  const host = document.createElement('div');
  host.style.cssText = 'position: fixed; top: 0; width: 1px; height: 1px; clip-path: inset(50%)';
  const created = document.createElement('div');
  created.ariaLive = 'polite';
  host.attachShadow({ mode: 'closed' }).append(created);
  document.body.append(host);
  return created;
}

let region: HTMLElement | undefined;

/** The client has no other live region: two that speak at once interrupt each other. */
export function announce(text: string) {
  const shared = (region ??= createRegion());
  setTimeout(() => {
    const line = document.createElement('p');
    line.textContent = text;
    shared.append(line);
    setTimeout(() => line.remove(), KEPT_MS);
  }, DELAY_MS);
}

/** It takes the focus, and so is read out. */
export const announceDialog: (text: string) => void = () => {};

export const alertRole: Role | undefined = undefined;

export const readerPlace: {
  get: () => HostInstance | null;
  set: (view: HostInstance | null) => void;
} = { get: () => null, set: () => {} };

export const takeScreenReaderFocus: (
  view: HostInstance | null,
  isWanted?: () => boolean,
) => undefined = () => {};

/** No browser tells. There it moves the focus instead. */
export const useIsScreenReaderOn = () => false;
