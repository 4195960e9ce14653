/** Names that a library looks up only to find out what it has been given. */
const isProbe = (name: string) => name === 'then' || /^(__|\$\$)/.test(name);

/** A native object of which only these members matter. Every other one is a function. */
export const standIn = (members: object = {}, others: () => unknown = () => undefined) =>
  new Proxy(members, {
    get: (known, name) =>
      typeof name !== 'string' || name in known || isProbe(name)
        ? Reflect.get(known, name)
        : others,
  });

/** A native module that React Native asks for its constants. */
export const withConstants = (constants: object) =>
  standIn({ ...constants, getConstants: () => constants });

/** All native modules by name. One that isn't listed is made when asked for, or not installed. */
export const moduleTable = (
  modules: Record<string, unknown>,
  notInstalled: RegExp,
  make: () => unknown,
) =>
  new Proxy(modules, {
    get(known, name) {
      if (typeof name !== 'string') return undefined;
      if (!(name in known) && !notInstalled.test(name)) known[name] = make();
      return known[name];
    },
  });
