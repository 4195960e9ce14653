import { followFocus } from './focus.web';
import { scrollAreaBeside } from './listScroll.web';

// These are no native elements, and react-native-web gives only buttons all their keys.
const PRESSED_BY: Record<string, string | undefined> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]:not([href])',
};

const STEPS: Record<string, number | undefined> = {
  ArrowLeft: -1,
  ArrowUp: -1,
  ArrowRight: 1,
  ArrowDown: 1,
};

const FIELD = 'input, textarea';
/** Under the field that is being typed in. The Tab key leaves them out. */
const SUGGESTION = '[role=menuitem][tabindex="-1"]';
const SCROLLING = /^( |Page(Up|Down)|Arrow(Up|Down)|Home|End)$/;

/** Elsewhere, the key scrolls or types. */
function isPress(key: string, target: HTMLElement) {
  if (key === 'Enter') return !target.matches('textarea');
  return key === ' ' && target.matches(`button, ${PRESSED_BY[' ']}`);
}

/** Only the focus moves: choosing may cost something, and takes a key of its own. */
function moveInGroup(control: HTMLElement, step: number) {
  const role = control.getAttribute('role');
  const group = control.closest('[role=radiogroup], [role=tablist], [role=menu]');
  const controls = Array.from(
    group?.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`) ?? [],
  );
  controls.at((controls.indexOf(control) + step) % controls.length)?.focus();
}

/** The document itself doesn't scroll, so the browser needs the focus in what does while it takes the key. */
function lendFocusToScrollArea(from: HTMLElement) {
  const area = scrollAreaBeside(from);
  if (!area) return;
  area.tabIndex = -1;
  area.style.outline = 'none';
  area.focus({ preventScroll: true });
  if (from !== document.body) setTimeout(() => from.focus({ preventScroll: true }));
}

function onKeyDown(event: KeyboardEvent) {
  const { target, key, repeat } = event;
  if (!(target instanceof HTMLElement)) return;
  const pressed = PRESSED_BY[key];
  const step = STEPS[key];

  if (repeat && isPress(key, target)) {
    // Held down, it would press thirty times a second, also whatever gets the focus meanwhile.
    event.preventDefault();
    event.stopImmediatePropagation();
  } else if (pressed && target.matches(pressed)) {
    event.preventDefault();
    target.click();
  } else if (step && target.matches('[role=radio], [role=tab], [role=menuitem]')) {
    event.preventDefault();
    moveInGroup(target, step);
  } else if (target.matches(FIELD)) {
    const suggestion = key === 'ArrowDown' && document.querySelector<HTMLElement>(SUGGESTION);
    if (!suggestion) return;
    event.preventDefault();
    suggestion.focus();
  } else if (SCROLLING.test(key) && !isPress(key, target)) {
    lendFocusToScrollArea(target);
  }
}

// Over the control's content and inside its edges, where no picture, row or rounded card hides it.
const FOCUSED =
  ':is(button, div[role]:not([dir])):is([tabindex="0"], [role=menuitem]):focus-visible';
const FOCUS_RING = `
${FOCUSED} { outline: 0 }
${FOCUSED}::after { content: ""; position: absolute; inset: 0; pointer-events: none;
  border: 2px solid #1c1c1e; border-radius: inherit; box-shadow: inset 0 0 0 2px #fff }
`;

export function controlByKeys() {
  const style = document.createElement('style');
  style.textContent = FOCUS_RING;
  document.head.append(style);
  window.addEventListener('keydown', onKeyDown, { capture: true });
  const stopFollowing = followFocus();
  return () => {
    window.removeEventListener('keydown', onKeyDown, { capture: true });
    stopFollowing();
    style.remove();
  };
}
