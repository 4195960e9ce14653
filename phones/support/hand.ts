/* The hand that holds a phone. */
import type { Page } from '../../e2e/support/page.ts';
import { placeOf, type View } from '../native/views.ts';
import { isSwitch, reachable, shown } from './look.ts';
import type { Phone } from './phone.ts';

const isScroller = ({ name }: View) => name.endsWith('ScrollView');

/** The view that scrolls when a finger moves over this one: around it, or else within it. */
function scrollerOf(view: View, among: View[]): View | undefined {
  const around = among.find((each) => reachable([each]).some(({ tag }) => tag === view.tag));
  if (!around) return undefined;
  const inner = around.tag === view.tag ? undefined : scrollerOf(view, around.children);
  return inner ?? (isScroller(around) ? around : reachable(around.children).find(isScroller));
}

export type Hand = ReturnType<typeof createHand>;

export function createHand(phone: Phone, page: () => Page) {
  const { views, wait, now } = phone;
  let pointedAt: View | undefined;
  let lastMove = now();

  /** Phones close the keyboard when another page covers its field. */
  function closeLostKeyboard() {
    const field = views.fields.focused();
    if (field && !shown(views.roots()).some(({ tag }) => tag === field.tag)) views.fields.focus();
  }

  return {
    phone,
    page,

    /** Taps whatever is at a place: nothing, once the view has gone. */
    async tap(x: number) {
      lastMove = now();
      closeLostKeyboard();
      const isThere = (view: View) =>
        x >= placeOf(view).x && x <= placeOf(view).x + placeOf(view).width;
      const view = reachable(views.roots()).find(isThere);
      if (view && isSwitch(view)) views.turn(view);
      else if (view) await views.tap(view);
    },

    /** Lets the rest of this time pass since the last tap: it also passes while a journey looks. */
    async pause(milliseconds: number) {
      await wait(Math.max(lastMove + milliseconds - now(), 0));
      lastMove = now();
    },

    pointAt: (view: View) => void (pointedAt = view),
    async scroll(distance: number) {
      const scroller = pointedAt && scrollerOf(pointedAt, views.roots());
      if (!scroller) throw new Error('There is nothing to scroll.');
      views.drag(scroller, distance);
      await wait(50);
    },
  };
}
