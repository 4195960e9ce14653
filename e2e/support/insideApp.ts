/* Looks into the running client through React's tree, so that it needs no door for tests. */
import type { Destination } from '@/foundation/navigation/routes';
import type { Phone } from '../../phones/support/phone.ts';
import { inBrowser, type Page } from './page.ts';

interface Fiber {
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps?: Record<string, unknown> | null;
  stateNode: { current: Fiber };
}

interface Call {
  /** The name of a property in the tree. */
  owner: string;
  method: string;
  args?: unknown[];
}

/** The outermost property of that name with that method. A browser receives this function as text. */
function findOwner(fiber: Fiber | null, call: Call): unknown {
  if (!fiber) return undefined;
  const found = fiber.memoizedProps?.[call.owner];
  if (Object(found)[call.method]) return found;
  return findOwner(fiber.child, call) ?? findOwner(fiber.sibling, call);
}

const perform = (owner: unknown, { method, args = [] }: Call) => Object(owner)[method](...args);

export function callOnPhone({ views }: Phone, call: Call) {
  let fiber = views.roots()[0]?.instance as Fiber | undefined;
  while (fiber?.return) fiber = fiber.return;
  const owner = findOwner(fiber?.stateNode.current ?? null, call);
  return owner && perform(owner, call);
}

async function callInside(page: Page, call: Call) {
  if (!inBrowser(page)) return callOnPhone(page.phone!, call);
  const root = await page.evaluateHandle(() => {
    const [, container] = Object.entries(document.getElementById('root')!).find(([key]) =>
      key.startsWith('__reactContainer'),
    )!;
    return container.stateNode.current as Fiber;
  });
  return (await root.evaluateHandle(findOwner, call)).evaluate(perform, call);
}

export const storeAsText = async (page: Page) =>
  JSON.stringify(await callInside(page, { owner: 'store', method: 'getState' }));

/** Opens a page of the root stack, or returns to it, with parameters that no link can carry. */
export const openPage = (page: Page, ...[name, params]: Destination) =>
  callInside(page, {
    owner: 'navigation',
    method: 'navigate',
    args: [name, params, { pop: true }],
  });

/** What the app keeps on the device. */
export async function storedTexts(page: Page): Promise<Record<string, string>> {
  if (inBrowser(page)) return page.evaluate(() => ({ ...localStorage, ...sessionStorage }));
  return Object.fromEntries([...page.phone!.stored, ...page.phone!.secrets]);
}
