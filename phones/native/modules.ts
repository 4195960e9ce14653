type Factory = (...values: unknown[]) => unknown;
type Define = (factory: Factory, ...rest: unknown[]) => void;

/** Counts the modules that run in an engine. A bundle defines each through one global function. */
export function countModules(engine: object) {
  let count = 0;
  let define: Define;
  const defineCounted: Define = (factory, ...rest) =>
    define(
      (...values) => {
        count += 1;
        return factory(...values);
      },
      ...rest,
    );

  Object.defineProperty(engine, '__d', {
    get: () => defineCounted,
    set: (given: Define) => (define = given),
  });
  return () => count;
}
