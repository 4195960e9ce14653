/* Text fields and the keyboard. */
import type { Device } from './device.ts';
import type { View } from './views.ts';

type Send = (view: View, event: string, detail?: object) => void;
type NewText = [keystrokes: number, text: string | null];

interface Typed {
  text: string;
  keystrokes: number;
}

const isNumber = (value: unknown): value is number => typeof value === 'number';

const KEYBOARD = { screenX: 0, screenY: 544, width: 390, height: 300 };

export function createFields({ system, emit }: Device, send: Send) {
  const typed = new Map<number, Typed>();
  let focused: View | undefined;

  const stateOf = ({ tag, props }: View): Typed =>
    typed.get(tag) ?? { text: `${props.text ?? ''}`, keystrokes: 0 };

  /** While it is up, a scroll view takes the first tap for itself, unless it is told to let it pass. */
  function tellOfKeyboard(change: 'Show' | 'Hide') {
    const phases = system === 'ios' ? ['Will', 'Did'] : ['Did'];
    phases.forEach((phase) => emit(`keyboard${phase}${change}`, { endCoordinates: KEYBOARD }));
  }

  /** Opens the keyboard for this field, or closes it. */
  function focus(view?: View) {
    if (focused?.tag === view?.tag) return;
    const last = focused;
    focused = view;
    if (last) {
      const events = ['topBlur', 'topEndEditing'];
      if (system === 'ios') events.reverse();
      events.forEach((event) => send(last, event, { text: stateOf(last).text }));
    }
    if (view) send(view, 'topFocus');
    if (!last || !view) tellOfKeyboard(view ? 'Show' : 'Hide');
  }

  function withKeyboard() {
    if (!focused) throw new Error('The keyboard is closed.');
    return focused;
  }

  /** What React Native tells a field. It changes a text only by `setTextAndSelection`. */
  const commands: Record<string, (view: View, details: unknown[]) => void> = {
    focus: (view) => focus(view),
    blur: (view) => view.tag === focused?.tag && focus(),
    setTextAndSelection(view, details) {
      const [seen, text] = details as NewText;
      const { keystrokes } = stateOf(view);
      if (text !== null && seen >= keystrokes) typed.set(view.tag, { text, keystrokes });
    },
  };

  return {
    commands,
    textOf: (view: View) => stateOf(view).text,
    focus,
    focused: () => focused,
    clear() {
      typed.clear();
      focused = undefined;
    },

    /** Replaces the text of the focused field. */
    enter(whole: string) {
      const field = withKeyboard();
      const { maxLength } = field.props;
      const text = isNumber(maxLength) ? whole.slice(0, maxLength) : whole;
      const keystrokes = stateOf(field).keystrokes + 1;
      typed.set(field.tag, { text, keystrokes });
      send(field, 'topChange', { text, eventCount: keystrokes });
    },

    /** Presses the keyboard's return key. */
    submit() {
      const field = withKeyboard();
      const { submitBehavior } = field.props;
      if (submitBehavior === 'newline') return;
      send(field, 'topSubmitEditing', { text: stateOf(field).text });
      if (submitBehavior === 'blurAndSubmit') focus();
    },
  };
}
