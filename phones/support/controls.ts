/* Finds and uses controls on a phone's screen, with the methods of Playwright's locators. */
import type { Role, Screen } from '../../e2e/support/controls.ts';
import { SECOND } from '../../shop/core/clock.ts';
import type { View, Views } from '../native/views.ts';

type Touchscreen = Pick<Views, 'roots' | 'tap' | 'type' | 'turn'> & {
  wait(milliseconds: number): Promise<void>;
};

const PATIENCE = 20 * SECOND;
const GLANCE = 50;

/** The time from seeing a control to touching it. The app ignores faster taps on what has changed. */
const AIM = 600;

/** The roles that React Native also knows by a name of its own. */
const ariaRoles: Record<string, Role> = { header: 'heading', image: 'img' };

const isTextInput = (view: View) => view.name.includes('TextInput');
const isSwitch = (view: View) => view.name.endsWith('Switch');
const isText = (view: View) => /^RCT(Virtual)?Text$/.test(view.name);

function roleOf(view: View) {
  if (isTextInput(view)) return 'textbox';
  if (isSwitch(view)) return 'switch';
  const role = view.props.role ?? view.props.accessibilityRole;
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

/** What a screen reader says for a view: its label, or else whatever it holds. */
function spokenText(view: View): string {
  const { accessibilityLabel, placeholder, text } = view.props;
  const own = accessibilityLabel ?? placeholder ?? (view.name === 'RCTRawText' ? text : undefined);
  if (own !== undefined) return `${own}`;
  const parts = view.children.filter((child) => !isHidden(child)).map(spokenText);
  return parts.join(isText(view) ? '' : ' ');
}

const nameOf = (view: View) => spokenText(view).replace(/\s+/g, ' ').trim();

function matches(text: string, wanted: string | RegExp, exact = false) {
  if (typeof wanted !== 'string') return wanted.test(text);
  return exact ? text === wanted : text.toLowerCase().includes(wanted.toLowerCase());
}

const isDisabled = ({ props }: View) => Object(props.accessibilityState).disabled === true;

export class Control implements Screen<Control> {
  private touchscreen: Touchscreen;
  private description: string;
  private find: () => View[];

  constructor(touchscreen: Touchscreen, description: string, find: () => View[]) {
    this.touchscreen = touchscreen;
    this.description = description;
    this.find = find;
  }

  private within(description: string, select: (view: View) => boolean) {
    const find = () => reachable(this.find()).filter(select);
    return new Control(this.touchscreen, `${this.description} › ${description}`, find);
  }

  getByRole(role: Role, { name, exact }: { name?: string | RegExp; exact?: boolean } = {}) {
    return this.within(
      name ? `${role} ${name}` : role,
      (view) => roleOf(view) === role && (!name || matches(nameOf(view), name, exact)),
    );
  }

  getByLabel(name: string | RegExp, { exact }: { exact?: boolean } = {}) {
    const hasLabel = ({ props }: View) => matches(`${props.accessibilityLabel ?? ''}`, name, exact);
    return this.within(`labelled ${name}`, hasLabel);
  }

  getByText(text: string | RegExp, { exact }: { exact?: boolean } = {}) {
    const says = (view: View) => isText(view) && matches(nameOf(view), text, exact);
    return this.within(`text ${text}`, says);
  }

  getByTestId(id: string) {
    return this.within(`test id ${id}`, ({ props }) => props.testID === id);
  }

  /** Only visible controls are found anyway. */
  filter() {
    return this;
  }

  /** Touches it, as soon as it can be pressed. */
  async click() {
    await this.ready();
    await this.touchscreen.wait(AIM);
    const view = await this.ready();
    if (isSwitch(view)) this.touchscreen.turn(view);
    else await this.touchscreen.tap(view);
    await this.touchscreen.wait(GLANCE);
  }

  async fill(text: string) {
    await this.touchscreen.type(await this.ready(), text);
    await this.touchscreen.wait(GLANCE);
  }

  isVisible() {
    return this.find().length > 0;
  }

  /** Lets time pass until the condition is true. */
  async waitUntil(isTrue: () => boolean) {
    for (let waited = 0; waited < PATIENCE && !isTrue(); waited += GLANCE) {
      await this.touchscreen.wait(GLANCE);
    }
    return isTrue();
  }

  private async ready() {
    const enabled = () => this.find().filter((view) => !isDisabled(view));
    if (await this.waitUntil(() => enabled().length === 1)) return enabled()[0]!;
    throw new Error(`${enabled().length || 'No'} enabled ${this}`);
  }

  toString() {
    const all = reachable(this.touchscreen.roots()).filter((view) => isText(view) || roleOf(view));
    const names = all.map((view) => `${isText(view) ? '' : `${roleOf(view)}: `}${nameOf(view)}`);
    return `${this.description}. The screen shows:\n${names.join('\n')}`;
  }
}
