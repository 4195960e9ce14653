/* Looks into the running client through React's tree, so that it needs no door for tests. */
import type { JSHandle, Page } from '@playwright/test';
import type { Destination } from '@/foundation/navigation/routes';

interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps?: Record<string, unknown> | null;
}

/** The value of the outermost property of that name. */
function propertyNamed<Value>(page: Page, name: string) {
  return page.evaluateHandle((wanted) => {
    const [, root] = Object.entries(document.getElementById('root')!).find(([key]) =>
      key.startsWith('__reactContainer'),
    )!;
    const find = (fiber: Fiber | null): unknown =>
      fiber && (fiber.memoizedProps?.[wanted] ?? find(fiber.child) ?? find(fiber.sibling));
    return find(root.stateNode.current);
  }, name) as Promise<JSHandle<Value>>;
}

export async function storeAsText(page: Page) {
  const store = await propertyNamed<{ getState(): unknown }>(page, 'store');
  return store.evaluate((found) => JSON.stringify(found.getState()));
}

/** Opens a page of the root stack, or returns to it, with parameters that no link can carry. */
export async function openPage(page: Page, ...[name, params]: Destination) {
  type Navigation = { navigate(name: string, params: object | undefined, options: object): void };
  const navigation = await propertyNamed<Navigation>(page, 'navigation');
  const place: { name: string; params?: object } = { name, params };
  await navigation.evaluate(
    (found, to) => found.navigate(to.name, to.params, { pop: true }),
    place,
  );
}
