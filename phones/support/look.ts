/* What there is to see and to hear on a phone's screen. */
import type { Role, Words } from '../../e2e/support/page.ts';
import type { View } from '../native/views.ts';

/** The roles that React Native also knows by a name of its own. */
const ariaRoles: Record<string, Role> = { header: 'heading', image: 'img', search: 'searchbox' };

const isTextInput = (view: View) => view.name.includes('TextInput');
export const isSwitch = (view: View) => view.name.endsWith('Switch');
export const isText = (view: View) => /^RCT(Virtual)?Text$/.test(view.name);

export function roleOf(view: View) {
  const role = view.props.role ?? view.props.accessibilityRole;
  if (isTextInput(view) && role !== 'search' && role !== 'searchbox') return 'textbox';
  if (isSwitch(view)) return 'switch';
  return ariaRoles[`${role}`] ?? role;
}

type Test = (view: View) => boolean;

const isShown: Test = ({ name, props }) =>
  name === 'RNSScreen' ? props.activityState !== 0 : props.display !== 'none';

/** Animations don't run, so what an animated view says about being hidden is out of date. */
const isReachable: Test = (view) =>
  isShown(view) &&
  (Boolean(view.props.transform) ||
    (view.props.accessibilityElementsHidden !== true &&
      view.props.importantForAccessibility !== 'no-hide-descendants'));

/** Of the pages in a native stack, only the last one shows. */
const partsOf = ({ name, children }: View) =>
  name === 'RNSScreenStack' ? children.slice(-1) : children;

const everyView = (views: View[], isIn: Test): View[] =>
  views.filter(isIn).flatMap((view) => [view, ...everyView(partsOf(view), isIn)]);

/** The views on the screen, also those beneath a sheet. */
export const shown = (views: View[]) => everyView(views, isShown);

/** The views that a finger or a screen reader reaches, in their order. */
export const reachable = (views: View[]) => everyView(views, isReachable);

export const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();

/** What a screen reader says for a view: its label, or else whatever it holds. */
function spokenText(view: View): string {
  const { accessibilityLabel, placeholder, text } = view.props;
  const own = accessibilityLabel ?? placeholder ?? (view.name === 'RCTRawText' ? text : undefined);
  if (own !== undefined) return `${own}`;
  const parts = partsOf(view).filter(isReachable).map(spokenText);
  return parts.join(isText(view) ? '' : ' ');
}

/** What is written in a view. Like a browser's text, it has no gaps between its parts. */
export const writtenText = (view: View): string =>
  view.name === 'RCTRawText'
    ? `${view.props.text}`
    : partsOf(view).filter(isShown).map(writtenText).join('');

/** Every text of these views, hidden ones included. */
export const allTexts = (views: View[]): string =>
  views
    .map(({ props: { text = '', accessibilityLabel = '' }, children }) =>
      [text, accessibilityLabel, allTexts(children)].join('\n'),
    )
    .join('');

export const nameOf = (view: View) => tidy(spokenText(view));

export function matches(text: string, wanted: Words, exact = false) {
  if (typeof wanted !== 'string') return wanted.test(text);
  return exact ? text === tidy(wanted) : text.toLowerCase().includes(tidy(wanted).toLowerCase());
}

export const stateOf = ({ props }: View) =>
  Object(props.accessibilityState) as Record<string, unknown>;

export const isDisabled = (view: View) =>
  stateOf(view).disabled === true || view.props.editable === false;

/**
 * A control that has just come may take no taps yet, which only its opacity says. An invisible one, such
 * as the field for a code, has hardly any.
 */
export const isGreyed = ({ props: { opacity } }: View) =>
  Number(opacity) > 0.1 && Number(opacity) < 0.5;

export function isChecked(view: View) {
  if (isSwitch(view)) return (view.props.value ?? view.props.on) === true;
  return stateOf(view).checked === true || stateOf(view).selected === true;
}
