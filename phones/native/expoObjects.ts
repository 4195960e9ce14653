/* What the JavaScript of Expo's modules builds on. */
import { standIn } from './standIn.ts';

type Listener = (...details: unknown[]) => void;

export class EventEmitter {
  listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const all = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, all.add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: string, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }

  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }

  listenerCount(event: string) {
    return this.listeners.get(event)?.size ?? 0;
  }

  emit(event: string, ...details: unknown[]) {
    [...(this.listeners.get(event) ?? [])].forEach((listener) => listener(...details));
  }
}

export class SharedObject extends EventEmitter {
  released = false;

  release() {
    this.released = true;
  }
}

export class SharedRef extends SharedObject {}
export class NativeModule extends EventEmitter {}

export const expoModule = (members: object = {}) =>
  standIn(Object.assign(new NativeModule(), members), async () => ({}));
