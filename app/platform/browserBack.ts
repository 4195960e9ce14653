/*
 * A page can't refuse the browser's Back. So while it is held, the step is hidden from the router
 * and undone. Telling the shopper's steps from the router's own takes the Navigation API; a browser
 * without it just goes back.
 */

interface HistoryEntry {
  key: string;
  index: number;
}

interface NavigateEvent {
  navigationType: string;
  userInitiated: boolean;
  destination: HistoryEntry & { sameDocument: boolean };
}

interface Navigation {
  currentEntry: HistoryEntry | null;
  entries(): (HistoryEntry & { sameDocument: boolean })[];
  addEventListener(type: 'navigate', listener: (event: NavigateEvent) => void): void;
}

const { navigation } = globalThis as { navigation?: Navigation };

let holders: (() => void)[] = [];
/** The entry that the shopper has stepped away from, and who is told once it is back. */
let undoing: { key: string; onBack?: () => void } | undefined;
/** A second entry for the first page, without which Back would leave the app. */
let spareKey: string | undefined;
let isLeavingSpare = false;

function onNavigate({ navigationType, userInitiated, destination }: NavigateEvent) {
  const from = navigation?.currentEntry;
  if (!from || navigationType !== 'traverse' || !userInitiated || !destination.sameDocument) return;

  const isBack = destination.index < from.index;
  const holder = holders.at(-1);
  if (holder) undoing ??= { key: from.key, onBack: isBack ? holder : undefined };
  else isLeavingSpare = isBack && from.key === spareKey;
}

function onPopState(event: PopStateEvent) {
  if (isLeavingSpare) {
    isLeavingSpare = false;
    // The entry before the spare is the same page, and the shopper wants to leave it.
    return history.back();
  }

  const held = navigation?.entries().find(({ key }) => key === undoing?.key);
  const steps = held && held.index - (navigation?.currentEntry?.index ?? 0);
  if (held) event.stopImmediatePropagation();
  if (steps) return history.go(steps);

  const onBack = undoing?.onBack;
  undoing = undefined;
  if (onBack && holders.includes(onBack)) onBack();
}

navigation?.addEventListener('navigate', onNavigate);
if (navigation) window.addEventListener('popstate', onPopState, { capture: true });

function addSpareEntry() {
  const current = navigation?.currentEntry;
  if (!current || navigation?.entries()[current.index - 1]?.sameDocument) return;
  history.pushState(history.state, '');
  spareKey = navigation?.currentEntry?.key;
}

/** Back calls `onBack` instead of leaving the page, until the returned function is called. */
export function holdBrowserBack(onBack: () => void) {
  addSpareEntry();
  holders = [...holders, onBack];
  return () => {
    holders = holders.filter((holder) => holder !== onBack);
  };
}
