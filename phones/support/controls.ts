/* Finds and uses controls on a phone's screen, as Playwright's locators do in the browser. */
import type { Locator, LocatorFilter, Role, RoleOptions, Words } from '../../e2e/support/page.ts';
import { SECOND } from '../../shop/core/clock.ts';
import { placeOf, type View } from '../native/views.ts';
import type { Hand } from './hand.ts';
import {
  isChecked,
  isDisabled,
  isGreyed,
  isText,
  matches,
  nameOf,
  reachable,
  roleOf,
  shown,
  stateOf,
  tidy,
  writtenText,
} from './look.ts';

const PATIENCE = 20 * SECOND;
const GLANCE = 50;

/** The time from seeing a control to touching it. The app ignores faster taps on what has changed. */
const AIM = 700;

export class Control implements Locator {
  private hand: Hand;
  private description: string;
  private find: () => View[];

  constructor(hand: Hand, description: string, find: () => View[]) {
    this.hand = hand;
    this.description = description;
    this.find = find;
  }

  private select(description: string, select: (views: View[]) => View[]) {
    const find = () => select(this.find());
    return new Control(this.hand, `${this.description} › ${description}`, find);
  }

  private within(description: string, isWanted: (view: View) => boolean, among = shown) {
    return this.select(description, (views) =>
      among(views.flatMap(({ children }) => children)).filter(isWanted),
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
      reachable,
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
      (!has || viewsOf(has).some(({ tag }) => shown(view.children).some(hasTag(tag)))) &&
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
  async click({ trial = false } = {}) {
    await this.ready();
    await this.hand.phone.wait(AIM);
    if (trial) return;
    const { x } = placeOf(await this.ready());
    await this.hand.tap(x);
    await this.hand.phone.wait(GLANCE);
  }

  async fill(text: string) {
    await this.hand.phone.views.type(await this.ready(), text);
    await this.hand.phone.wait(GLANCE);
  }

  /** As if it were typed after what the field already holds. */
  async pressSequentially(text: string) {
    const view = await this.ready();
    await this.fill(this.hand.phone.views.fields.textOf(view) + text);
  }

  async focus() {
    this.hand.phone.views.fields.focus(await this.ready());
    await this.hand.phone.wait(GLANCE);
  }

  async hover() {
    this.hand.pointAt(await this.ready());
  }

  /** Without a layout, everything is in view. */
  async scrollIntoViewIfNeeded() {
    await this.ready();
  }

  /** The on-screen keyboard's own key. */
  async press() {
    this.hand.phone.views.fields.focus(await this.ready());
    this.hand.phone.views.fields.submit();
    await this.hand.phone.wait(GLANCE);
  }

  page() {
    return this.hand.page();
  }

  /** How a shopper sees each of them. */
  look() {
    return this.find().map((view) => ({
      name: nameOf(view),
      text: tidy(writtenText(view)),
      value: this.hand.phone.views.fields.textOf(view),
      isEnabled: !isDisabled(view),
      isChecked: isChecked(view),
      isFocused: this.hand.phone.views.fields.focused()?.tag === view.tag,
    }));
  }

  /** Lets time pass until the condition is true. */
  async waitUntil(isTrue: () => boolean, patience = PATIENCE) {
    for (let waited = 0; waited < patience && !isTrue(); waited += GLANCE) {
      await this.hand.phone.wait(GLANCE);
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
    const all = reachable(this.hand.phone.views.roots()).filter(
      (view) => isText(view) || roleOf(view),
    );
    const names = all.map((view) => `${isText(view) ? '' : `${roleOf(view)}: `}${nameOf(view)}`);
    return `${this.description}. The screen shows:\n${names.join('\n')}`;
  }
}

const hasTag = (tag: number) => (view: View) => view.tag === tag;

/** On a phone, every locator is a `Control`. */
const viewsOf = (locator: Locator) => (locator as Control).views();
