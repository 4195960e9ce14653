import { objectsEqual } from './objectsEqual';

test.each([
  [{ x: 1, y: 1 }, { x: 1, y: 2 }, true],
  [{ x: 1, y: 2 }, { x: 1, y: 1 }, false],
  [{ a: 1 }, { b: 1 }, true],
  [{ a: 1 }, { a: 1, b: 2 }, false],
  [{ a: {} }, { a: {} }, false],
])('%j and %j: %p', (first, second, equal) => {
  expect(objectsEqual(first, second)).toBe(equal);
});
