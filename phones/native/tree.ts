import type { View } from './views.ts';

interface Place {
  view: View;
  parent?: Place;
  /** The indexes that lead here from the root. */
  path: number[];
}

// As in the browser's `compareDocumentPosition`.
const DISCONNECTED = 1;
const PRECEDING = 2;
const FOLLOWING = 4;
const CONTAINS = 8;
const CONTAINED_BY = 16;

/** Tells where the views on the screen are. React holds older clones of them, with the same tags. */
export function createTree() {
  let roots: View[] = [];
  let places: Map<number, Place> | undefined;

  function enter(views: View[], parent?: Place) {
    views.forEach((view, index) => {
      const place = { view, parent, path: [...(parent?.path ?? []), index] };
      places!.set(view.tag, place);
      enter(view.children, place);
    });
  }

  function placeOf({ tag }: View) {
    if (!places) {
      places = new Map();
      enter(roots);
    }
    return places.get(tag);
  }

  function compare(from: View, to: View) {
    const a = placeOf(from)?.path;
    const b = placeOf(to)?.path;
    if (!a || !b) return DISCONNECTED;
    const fork = a.findIndex((index, depth) => index !== b[depth]);
    if (fork < 0) return a.length === b.length ? 0 : CONTAINED_BY + FOLLOWING;
    if (fork === b.length) return CONTAINS + PRECEDING;
    return a[fork]! > b[fork]! ? PRECEDING : FOLLOWING;
  }

  return {
    roots: () => roots,
    show(views: View[]) {
      roots = views;
      places = undefined;
    },
    /** The view as it is now, if it is still on the screen. */
    current: (view: View) => placeOf(view)?.view,
    /** What React Native asks of its DOM. */
    dom: {
      getParentNode: (view: View) => placeOf(view)?.parent?.view.instance,
      getChildNodes: (view: View) =>
        placeOf(view)?.view.children.map(({ instance }) => instance) ?? [],
      isConnected: (view: View) => placeOf(view) !== undefined,
      compareDocumentPosition: compare,
    },
  };
}
