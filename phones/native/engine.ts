/* Makes a context of Node's engine behave like Hermes, the engine of the phones. */
import vm from 'node:vm';
import { FRAME, type Clock } from './clock.ts';
import type { Device } from './device.ts';

/** What Node's engine has and Hermes lacks. */
const missing = {
  globalThis: 'Iterator',
  Array: 'fromAsync',
  'Array.prototype': 'toSorted toSpliced toReversed with',
  Object: 'groupBy',
  Map: 'groupBy',
  Promise: 'try',
  'Set.prototype':
    'union intersection difference symmetricDifference isSubsetOf isSupersetOf isDisjointFrom',
  Intl: 'PluralRules RelativeTimeFormat ListFormat Segmenter DisplayNames Locale',
};

const READABLE_DATE =
  /^(\d{4}(-\d\d(-\d\d)?)?|[+-]\d{6}-\d\d-\d\d)(T\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?$|^(Sun|Mon|Tue|Wed|Thu|Fri|Sat),? /;

/** `Date` on the phone's clock, which reads only the forms that Hermes can read. */
function phoneDate(RealDate: DateConstructor, clock: Clock, complain: Device['complain']) {
  function parse(text: string) {
    if (READABLE_DATE.test(text)) return RealDate.parse(text);
    complain(`Hermes can't read the date "${text}"`);
    return NaN;
  }

  const PhoneDate = new Proxy(RealDate, {
    construct(target, values: unknown[], newTarget) {
      const [first] = values;
      if (values.length === 0) values = [clock.now()];
      else if (values.length === 1 && typeof first === 'string') values = [parse(first)];
      return Reflect.construct(target, values, newTarget);
    },
    apply: () => String(new RealDate(clock.now())),
    get(target, name) {
      if (name === 'now') return clock.now;
      return name === 'parse' ? parse : Reflect.get(target, name);
    },
  });
  RealDate.prototype.constructor = PhoneDate;
  return PhoneDate;
}

/** Has `instanceof` recognise what the stand-ins create outside of the engine. */
function recognise(own: unknown, outer: typeof Object | typeof Error) {
  const isInstance = Function.prototype[Symbol.hasInstance];
  Object.defineProperty(own, Symbol.hasInstance, {
    value(this: unknown, value: unknown) {
      return isInstance.call(this, value) || (this === own && value instanceof outer);
    },
  });
}

/** The global object of a new engine, on the phone's clock. */
export function createEngine({ clock, complain }: Device) {
  const context = vm.createContext({
    ...{ TextEncoder, TextDecoder, atob, btoa },
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
  });
  for (const [owner, names] of Object.entries(missing)) {
    for (const name of names.split(' ')) vm.runInContext(`delete ${owner}.${name}`, context);
  }
  const globals = vm.runInContext('globalThis', context);
  recognise(globals.Object, Object);
  recognise(globals.Error, Error);

  return Object.assign(context, {
    global: globals,
    window: globals,
    Date: phoneDate(globals.Date, clock, complain),
    setTimeout: (action: (...values: unknown[]) => void, delay = 0, ...values: unknown[]) =>
      clock.after(delay, () => action(...values)),
    setInterval: (action: () => void, interval = 0) => clock.every(interval, action),
    requestAnimationFrame: (action: (time: number) => void) =>
      clock.after(FRAME, () => action(clock.sinceStart())),
    clearTimeout: clock.cancel,
    clearInterval: clock.cancel,
    cancelAnimationFrame: clock.cancel,
    nativePerformanceNow: clock.sinceStart,
  });
}
