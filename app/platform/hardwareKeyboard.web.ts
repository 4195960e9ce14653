import { followFocus } from './focus.web';
import { isWithinReach, scrollAreaBeside } from './listScroll.web';

// These are no native elements, and react-native-web gives only buttons all their keys.
const PRESSED_BY: Record<string, string | undefined> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]:not([href])',
};

/** Whether the key presses something there. Elsewhere it scrolls or types, also when it is held. */
const PRESSES: Record<string, ((target: HTMLElement) => boolean) | undefined> = {
  ' ': (target) => target.matches(`button, ${PRESSED_BY[' ']}`),
  Enter: (target) => !target.matches('textarea'),
};

const STEPS: Record<string, number | undefined> = {
  ArrowLeft: -1,
  ArrowUp: -1,
  ArrowRight: 1,
  ArrowDown: 1,
};

const FIELD = 'input, textarea';
/** Under the field that is being typed in. */
const SUGGESTION = '[role=menuitem][tabindex="-1"]';

/** Only the focus moves: choosing may cost something, and takes a key of its own. */
function moveInGroup(control: HTMLElement, step: number) {
  const role = control.getAttribute('role');
  const group = control.closest('[role=radiogroup], [role=tablist], [role=menu]');
  const controls = Array.from(
    group?.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`) ?? [],
  );
  controls.at((controls.indexOf(control) + step) % controls.length)?.focus();
  return controls.length > 0;
}

export const searchEntry: object = { dataSet: { searchEntry: true } };
const SEARCH = '[role=searchbox], [data-search-entry]';

function moveInSearch(from: HTMLElement, step: number) {
  const stops = Array.from(document.querySelectorAll<HTMLElement>(SEARCH)).filter(isWithinReach);
  const next = stops[stops.indexOf(from) + step];
  next?.focus();
  // What was typed is selected by then, and would be typed over.
  if (next instanceof HTMLInputElement) setTimeout(() => next.setSelectionRange(-1, -1));
  return next !== undefined;
}

/** What was typed last in a menu. */
let search: { menu?: Element | null; text: string; at: number } = { text: '', at: 0 };

/** As in a browser's own lists, what is typed leads to the entry that begins with it. */
function searchMenu(entry: HTMLElement, { key, timeStamp }: KeyboardEvent) {
  const menu = entry.closest('[role=menu]');
  const isMore = menu === search.menu && timeStamp - search.at < 1000;
  search = { menu, text: (isMore ? search.text : '') + key.toLowerCase(), at: timeStamp };
  const entries = menu?.querySelectorAll<HTMLElement>('[role=menuitem]');
  // "7" is July, which is written "07", and "31" on a card is the year 2031.
  const found = Array.from(entries ?? []).find(({ textContent }) =>
    ['', '0', '20'].some((start) => textContent.toLowerCase().startsWith(start + search.text)),
  );
  found?.focus();
}

/** As with a browser's own lists, an arrow opens a closed one, and what is typed leads to its entry. */
function openMenu(field: HTMLElement, event: KeyboardEvent) {
  event.preventDefault();
  if (field.ariaExpanded !== 'true') field.click();
  if (event.key === 'ArrowDown') return;
  const searchOnceOpen = ({ target }: FocusEvent) => searchMenu(target as HTMLElement, event);
  window.addEventListener('focusin', searchOnceOpen, { capture: true, once: true });
}

/** The entries of a drop-down list. */
const CHOICE = '[role=menuitem][aria-selected][tabindex="0"]';
const TAB_STOP = ':is(button, input, textarea, [tabindex="0"]):not(:disabled, [tabindex="-1"])';

/** As with a browser's own lists, the Tab key takes the entry, and leads on from the list's field. */
function takeChoice(entry: HTMLElement, event: KeyboardEvent) {
  event.preventDefault();
  event.stopImmediatePropagation();
  const leadOn = ({ target }: FocusEvent) => {
    const stops = Array.from(document.querySelectorAll<HTMLElement>(TAB_STOP)).filter(
      isWithinReach,
    );
    stops[stops.indexOf(target as HTMLElement) + (event.shiftKey ? -1 : 1)]?.focus();
  };
  window.addEventListener('focusin', leadOn, { capture: true, once: true });
  entry.click();
}

const SCROLLING = /^( |Page(Up|Down)|Arrow(Up|Down)|Home|End)$/;

/** The document itself doesn't scroll, so the browser needs the focus in what does while it takes the key. */
function lendFocusToScrollArea(from: HTMLElement) {
  const area = scrollAreaBeside(from);
  if (!area) return;
  area.tabIndex = -1;
  area.style.outline = 'none';
  area.focus({ preventScroll: true });
  if (from !== document.body) setTimeout(() => from.focus({ preventScroll: true }));
}

// Over the control's content and inside its edges, where no picture, row or rounded card hides it.
const FOCUSED =
  ':is(button, div[role]:not([dir])):is([tabindex="0"], [role=menuitem]):focus-visible';
const FOCUS_RING = `
${FOCUSED} { outline: 0 }
${FOCUSED}::after { content: ""; position: absolute; inset: 0; pointer-events: none;
  border: 2px solid #1c1c1e; border-radius: inherit; box-shadow: inset 0 0 0 2px #fff }
`;

// There a browser replaces backgrounds and text colours, but not those of drawings.
const FORCED_COLORS = `@media (forced-colors: active) {
  [aria-checked=true], [aria-selected=true] { outline: 3px solid Highlight; outline-offset: -3px }
  svg [stroke]:not([stroke=none]) { stroke: CanvasText }
  svg [fill="#1c1c1e" i] { fill: CanvasText }
}`;

export function controlByKeys() {
  const style = document.createElement('style');
  style.textContent = FOCUS_RING + FORCED_COLORS;
  document.head.append(style);

  function listener(event: KeyboardEvent) {
    const { target, key, repeat } = event;
    if (!(target instanceof HTMLElement)) return;
    // Held down, it would press thirty times a second, also whatever gets the focus meanwhile.
    if (repeat && PRESSES[key]?.(target)) {
      event.preventDefault();
      return event.stopImmediatePropagation();
    }
    if (key === 'Tab' && target.matches(CHOICE)) return takeChoice(target, event);
    const step = target.matches('[role=radio], [role=tab], [role=menuitem]') && STEPS[key];
    if (step) {
      if (moveInGroup(target, step)) event.preventDefault();
      return;
    }
    if (/^Arrow(Up|Down)$/.test(key) && target.matches(SEARCH)) {
      if (moveInSearch(target, STEPS[key]!)) event.preventDefault();
      return;
    }
    const suggestion =
      key === 'ArrowDown' &&
      target.matches(FIELD) &&
      document.querySelector<HTMLElement>(SUGGESTION);
    if (suggestion) {
      event.preventDefault();
      return suggestion.focus();
    }
    const isTyped = /^[^ ]$/.test(key) && !event.ctrlKey && !event.metaKey && !event.altKey;
    if (isTyped && target.matches('[role=menuitem]')) searchMenu(target, event);
    if ((isTyped || key === 'ArrowDown') && target.matches('[aria-haspopup=menu]')) {
      return openMenu(target, event);
    }
    if (SCROLLING.test(key) && !target.matches(FIELD) && !PRESSES[key]?.(target)) {
      lendFocusToScrollArea(target);
    }
    const controls = PRESSED_BY[key];
    if (!controls || !target.matches(controls)) return;
    event.preventDefault();
    target.click();
  }
  window.addEventListener('keydown', listener, { capture: true });
  const stopFollowing = followFocus();
  return () => {
    window.removeEventListener('keydown', listener, { capture: true });
    stopFollowing();
    style.remove();
  };
}
