/* Finds and uses controls on a phone's screen, as Playwright's locators do in the browser. */
import type {
  Locator,
  LocatorFilter,
  Page,
  Role,
  RoleOptions,
  Words,
} from '../../e2e/support/page.ts';
import { SECOND } from '../../shop/core/clock.ts';
import { placeOf, type View } from '../native/views.ts';
import type { Phone } from './phone.ts';

const PATIENCE = 20 * SECOND;
const GLANCE = 50;

/** The time from seeing a control to touching it. The app ignores faster taps on what has changed. */
const AIM = 600;

/** Between the taps of an impatient finger. */
const IMPATIENCE = 60;

/** The roles that React Native also knows by a name of its own. */
const ariaRoles: Record<string, Role> = { header: 'heading', image: 'img', search: 'searchbox' };

const isTextInput = (view: View) => view.name.includes('TextInput');
const isSwitch = (view: View) => view.name.endsWith('Switch');
const isText = (view: View) => /^RCT(Virtual)?Text$/.test(view.name);

function roleOf(view: View) {
  const role = view.props.role ?? view.props.accessibilityRole;
  if (isTextInput(view) && role !== 'search' && role !== 'searchbox') return 'textbox';
  if (isSwitch(view)) return 'switch';
  return ariaRoles[`${role}`] ?? role;
}

/** Animations don't run, so what an animated view says about being hidden is out of date. */
function isHidden({ name, props }: View) {
  if (name === 'RNSScreen') return props.activityState === 0;
  if (props.transform) return false;
  return (
    props.display === 'none' ||
    props.accessibilityElementsHidden === true ||
    props.importantForAccessibility === 'no-hide-descendants'
  );
}

/** The views that a screen reader reaches, in its order. */
function reachable(views: View[]): View[] {
  return views
    .filter((view) => !isHidden(view))
    .flatMap((view) => {
      const isStack = view.name === 'RNSScreenStack';
      return [view, ...reachable(isStack ? view.children.slice(-1) : view.children)];
    });
}

/** Taps whatever is at a place: nothing, once the view has gone. */
export async function touch({ views }: Phone, x: number) {
  const lies = (view: View) => x >= placeOf(view).x && x <= placeOf(view).x + placeOf(view).width;
  const view = reachable(views.roots()).find(lies);
  if (view && isSwitch(view)) views.turn(view);
  else if (view) await views.tap(view);
}

const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();

/** What a screen reader says for a view: its label, or else whatever it holds. */
function spokenText(view: View): string {
  const { accessibilityLabel, placeholder, text } = view.props;
  const own = accessibilityLabel ?? placeholder ?? (view.name === 'RCTRawText' ? text : undefined);
  if (own !== undefined) return `${own}`;
  const parts = view.children.filter((child) => !isHidden(child)).map(spokenText);
  return parts.join(isText(view) ? '' : ' ');
}

/** What is written in a view. Like a browser's text, it has no gaps between its parts. */
const writtenText = (view: View): string =>
  view.name === 'RCTRawText'
    ? `${view.props.text}`
    : view.children
        .filter((child) => !isHidden(child))
        .map(writtenText)
        .join('');

/** Every text of these views, hidden ones included. */
export const allTexts = (views: View[]): string =>
  views
    .map(({ props: { text = '', accessibilityLabel = '' }, children }) =>
      [text, accessibilityLabel, allTexts(children)].join('\n'),
    )
    .join('');

const nameOf = (view: View) => tidy(spokenText(view));

export function matches(text: string, wanted: Words, exact = false) {
  if (typeof wanted !== 'string') return wanted.test(text);
  return exact ? text === tidy(wanted) : text.toLowerCase().includes(tidy(wanted).toLowerCase());
}

const stateOf = ({ props }: View) => Object(props.accessibilityState) as Record<string, unknown>;

const isDisabled = (view: View) => stateOf(view).disabled === true || view.props.editable === false;

/**
 * A control that has come under a tapping finger takes no taps yet, which only its opacity says.
 * An invisible one, such as the field for a code, has hardly any.
 */
const isGreyed = ({ props: { opacity } }: View) => Number(opacity) > 0.1 && Number(opacity) < 0.5;

function isChecked(view: View) {
  if (isSwitch(view)) return (view.props.value ?? view.props.on) === true;
  return stateOf(view).checked === true || stateOf(view).selected === true;
}

export class Control implements Locator {
  private phone: Phone;
  page: () => Page;
  private description: string;
  private find: () => View[];

  constructor(phone: Phone, page: () => Page, description: string, find: () => View[]) {
    this.phone = phone;
    this.page = page;
    this.description = description;
    this.find = find;
  }

  private select(description: string, select: (views: View[]) => View[]) {
    const find = () => select(this.find());
    return new Control(this.phone, this.page, `${this.description} › ${description}`, find);
  }

  private within(description: string, isWanted: (view: View) => boolean) {
    return this.select(description, (views) =>
      reachable(views.flatMap(({ children }) => children)).filter(isWanted),
    );
  }

  getByRole(role: Role, { name, exact, selected, checked }: RoleOptions = {}) {
    return this.within(
      name ? `${role} ${name}` : role,
      (view) =>
        roleOf(view) === role &&
        (!name || matches(nameOf(view), name, exact)) &&
        (selected === undefined || (stateOf(view).selected === true) === selected) &&
        (checked === undefined || isChecked(view) === checked),
    );
  }

  getByLabel(name: Words, { exact }: { exact?: boolean } = {}) {
    const hasLabel = ({ props }: View) => matches(`${props.accessibilityLabel ?? ''}`, name, exact);
    return this.within(`labelled ${name}`, hasLabel);
  }

  /** Of texts within texts, the innermost. */
  getByText(text: Words, { exact }: { exact?: boolean } = {}) {
    const says = (view: View): boolean =>
      isText(view) && matches(tidy(writtenText(view)), text, exact) && !view.children.some(says);
    return this.within(`text ${text}`, says);
  }

  getByTestId(id: string) {
    return this.within(`test id ${id}`, ({ props }) => props.testID === id);
  }

  /** Only visible controls are found anyway. */
  filter({ has, hasText }: LocatorFilter = {}) {
    const isWanted = (view: View) =>
      (!has || viewsOf(has).some(({ tag }) => reachable(view.children).some(hasTag(tag)))) &&
      (!hasText || matches(tidy(writtenText(view)), hasText));
    return this.select('filtered', (views) => views.filter(isWanted));
  }

  and(other: Locator) {
    const isIn = (views: View[], { tag }: View) => views.some(hasTag(tag));
    return this.select(`and ${other}`, (views) =>
      views.filter((view) => isIn(viewsOf(other), view)),
    );
  }

  or(other: Locator) {
    return this.select('or', (views) => [...views, ...viewsOf(other)]);
  }

  first() {
    return this.nth(0);
  }

  last() {
    return this.nth(-1);
  }

  nth(index: number) {
    return this.select(`#${index}`, (views) => [views.at(index)].filter((view) => !!view));
  }

  async all() {
    return this.find().map((_, index) => this.nth(index));
  }

  async count() {
    return this.find().length;
  }

  async innerText() {
    return writtenText(await this.ready());
  }

  async ariaSnapshot() {
    await this.ready();
    return JSON.stringify(this.look());
  }

  async boundingBox() {
    return placeOf(await this.ready());
  }

  /** Touches it, as soon as it can be pressed. */
  async click({ trial = false, clickCount = 1 } = {}) {
    await this.ready();
    await this.phone.wait(AIM);
    if (trial) return;
    const { x } = placeOf(await this.ready());
    for (let tap = 0; tap < clickCount; tap += 1) {
      if (tap > 0) await this.phone.wait(IMPATIENCE);
      await touch(this.phone, x);
    }
    await this.phone.wait(GLANCE);
  }

  async fill(text: string) {
    await this.phone.views.type(await this.ready(), text);
    await this.phone.wait(GLANCE);
  }

  /** As if it were typed after what the field already holds. */
  async pressSequentially(text: string) {
    const view = await this.ready();
    await this.fill(this.phone.views.fields.textOf(view) + text);
  }

  async focus() {
    this.phone.views.fields.focus(await this.ready());
    await this.phone.wait(GLANCE);
  }

  /** Without a layout, everything is in view. */
  async scrollIntoViewIfNeeded() {
    await this.ready();
  }

  /** The on-screen keyboard's own key. */
  async press() {
    this.phone.views.fields.focus(await this.ready());
    this.phone.views.fields.submit();
    await this.phone.wait(GLANCE);
  }

  /** How a shopper sees each of them. */
  look() {
    return this.find().map((view) => ({
      name: nameOf(view),
      text: tidy(writtenText(view)),
      value: this.phone.views.fields.textOf(view),
      isEnabled: !isDisabled(view),
      isChecked: isChecked(view),
      isFocused: this.phone.views.fields.focused()?.tag === view.tag,
    }));
  }

  /** Lets time pass until the condition is true. */
  async waitUntil(isTrue: () => boolean, patience = PATIENCE) {
    for (let waited = 0; waited < patience && !isTrue(); waited += GLANCE) {
      await this.phone.wait(GLANCE);
    }
    return isTrue();
  }

  private async ready() {
    const enabled = () => this.find().filter((view) => !isDisabled(view) && !isGreyed(view));
    if (await this.waitUntil(() => enabled().length === 1)) return enabled()[0]!;
    throw new Error(`${enabled().length || 'No'} enabled ${this}`);
  }

  views() {
    return this.find();
  }

  toString() {
    const all = reachable(this.phone.views.roots()).filter((view) => isText(view) || roleOf(view));
    const names = all.map((view) => `${isText(view) ? '' : `${roleOf(view)}: `}${nameOf(view)}`);
    return `${this.description}. The screen shows:\n${names.join('\n')}`;
  }
}

const hasTag = (tag: number) => (view: View) => view.tag === tag;

/** On a phone, every locator is a `Control`. */
const viewsOf = (locator: Locator) => (locator as Control).views();
