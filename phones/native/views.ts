/* The native half of React Native's renderer: the tree of views, and their events. */
import type { Device, System } from './device.ts';
import { createFields } from './fields.ts';
import { createScrolling } from './scrolling.ts';
import { standIn } from './standIn.ts';
import { createTree } from './tree.ts';
import { refusedProps } from './viewProps.ts';
import { createWebViews } from './webView.ts';

export type ViewProps = Record<string, unknown>;

/** React clones a view instead of changing it. */
export interface View {
  readonly tag: number;
  readonly name: string;
  readonly props: ViewProps;
  readonly children: View[];
  /** React's own object for the view, which its events are sent to. */
  readonly instance: object;
}

type EventHandler = (instance: object, event: string, detail: object) => void;
type Frame = [x: number, y: number, width: number, height: number];

// There is no layout: every view has the size of a page.
const FRAME: Frame = [0, 0, 390, 600];
const [x, y, width, height] = FRAME;

/** React Native numbers its roots 1, 11, 21. */
export const APP_ROOT = 11;

const TAP = 40;

const APART = 1000;

/** The place of a view for touches. Without layout, every view lies beside all others. */
export const placeOf = ({ tag }: View) => ({ x: tag * APART, y: 0, width: 100, height: 40 });

const ROW_HEIGHT = 100;

/** Lists ask for sizes. They set those of their content, and are themselves as high as a page. */
const sizeOf = ({ name, props }: View): [width: number, height: number] => [
  typeof props.width === 'number' ? props.width : width,
  typeof props.height === 'number' ? props.height : /Scroll/.test(name) ? height : ROW_HEIGHT,
];

const isText = ({ name }: View) => name.includes('Text');

export type Views = ReturnType<typeof createViews>;

export function createViews(device: Device) {
  const { clock, complain, note } = device;
  const tree = createTree();
  let handleEvent: EventHandler = () => {};

  function send(view: View, event: string, detail: object = {}) {
    handleEvent(view.instance, event, { target: view.tag, ...detail });
  }

  const fields = createFields(device, send);
  const scrolling = createScrolling(send);
  const webViews = createWebViews(device, send, tree.dom.isConnected);

  function clone(view: View, changes: ViewProps = {}, children = [...view.children]): View {
    refusedProps(view.name, changes).forEach(complain);
    const changed = { ...view, props: { ...view.props, ...changes }, children };
    webViews.follow(changed, view);
    return changed;
  }

  const manager = standIn({
    registerEventHandler: (handler: EventHandler) => (handleEvent = handler),

    createNode(
      tag: number,
      name: string,
      _root: number,
      given: ViewProps | null,
      instance: object,
    ) {
      const props = given ?? {};
      refusedProps(name, props).forEach(complain);
      const view: View = { tag, name, props, children: [], instance };
      webViews.follow(view);
      if (props.onLayout) {
        clock.after(1, () => send(view, 'topLayout', { layout: { x, y, width, height } }));
      }
      if (props.autoFocus) clock.after(1, () => fields.focus(view));
      return view;
    },
    cloneNode: (view: View) => clone(view),
    cloneNodeWithNewChildren: (view: View) => clone(view, {}, []),
    cloneNodeWithNewProps: (view: View, props: ViewProps) => clone(view, props),
    cloneNodeWithNewChildrenAndProps: (view: View, props: ViewProps) => clone(view, props, []),

    appendChild(parent: View, child: View) {
      if (child.name === 'RCTRawText' && !isText(parent)) {
        complain(`Text outside of Text, in ${parent.name}: ${child.props.text}`);
      }
      parent.children.push(child);
    },
    createChildSet: () => [],
    appendChildToSet: (views: View[], view: View) => void views.push(view),
    completeRoot(root: number, views: View[]) {
      if (root === APP_ROOT) tree.show(views);
    },

    dispatchCommand(view: View, name: string, details: unknown[]) {
      fields.commands[name]?.(view, details);
      scrolling.commands[name]?.(view, details);
      webViews.command(view, name);
    },

    sendAccessibilityEvent: (view: View, event: string) =>
      event === 'focus' && note('screen reader focus', view),

    measure: (_view: View, answer: (...frame: number[]) => void) => answer(...FRAME, x, y),
    measureInWindow: (_view: View, answer: (...frame: Frame) => void) => answer(...FRAME),
    measureLayout: (
      _view: View,
      _relativeTo: View,
      _onFailure: () => void,
      answer: (...frame: Frame) => void,
    ) => answer(...FRAME),

    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  });

  async function tap(view: View) {
    const { x: left, y: top } = placeOf(view);
    const place = { pageX: left + 20, pageY: top + 20, locationX: 20, locationY: 20 };
    const touch = () => ({ ...place, identifier: 0, target: view.tag, timestamp: clock.now() });
    const down = touch();
    send(view, 'topTouchStart', { ...down, touches: [down], changedTouches: [down] });
    await clock.advance(TAP);
    const up = touch();
    send(view, 'topTouchEnd', { ...up, touches: [], changedTouches: [up] });
  }

  /** Turns a switch. */
  const turn = (view: View) =>
    send(view, 'topChange', { value: !(view.props.value ?? view.props.on) });

  async function type(view: View, text: string) {
    fields.focus(view);
    await clock.advance(TAP);
    fields.enter(text);
    await clock.advance(TAP);
  }

  /** When the app's process ends. */
  function clear() {
    tree.show([]);
    fields.clear();
    webViews.clear();
  }

  return {
    manager,
    dom: {
      ...tree.dom,
      getBoundingClientRect: (view: View) => Object.values(placeOf(view)),
      measureLayout: (
        view: View,
        _relativeTo: View,
        _onFailure: () => void,
        answer: (...frame: Frame) => void,
      ) => answer(0, 0, ...sizeOf(tree.current(view) ?? view)),
    },
    roots: tree.roots,
    clear,
    send,
    tap,
    type,
    turn,
    drag: scrolling.drag,
    fields,
    webViews,
  };
}

const viewManager = () => ({
  NativeProps: {},
  Commands: {},
  Constants: {},
  bubblingEventTypes: {},
  directEventTypes: {},
});

/** How React Native looks up views that still use its legacy architecture. */
export const viewManagers = (system: System) => ({
  __nativeComponentRegistry__hasComponent: () => true,
  RN$LegacyInterop_UIManager_getConstants: () =>
    system === 'ios'
      ? { RNCMaskedView: { ...viewManager(), Manager: 'RNCMaskedViewManager' } }
      : { LazyViewManagersEnabled: true },
  RN$LegacyInterop_UIManager_getConstantsForViewManager: viewManager,
  RN$LegacyInterop_UIManager_getDefaultEventTypes: viewManager,
});
