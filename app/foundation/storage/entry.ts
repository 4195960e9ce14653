import type { Form } from './forms';

export interface EntryRule {
  form: Form;
  /** Values that leave the entry as it was. */
  skips?: (value: unknown) => boolean;
  /** A failed write is swallowed unless it is `passed` to the caller. */
  failure?: 'passed';
}

export interface Entry<Value> {
  /** Never fails: whatever cannot be read back is no value. */
  get(): Promise<Value | undefined>;
  /** For a value that is about to be rewritten: a failed read must not pass for an empty entry. */
  getOrThrow(): Promise<Value | undefined>;
  set(value: Value | null | undefined): Promise<void>;
  /** Never fails. */
  remove(): Promise<void>;
}

/** One value that is kept under one key. */
export function createEntry<Value>(key: string, { form, skips, failure }: EntryRule): Entry<Value> {
  // Every request reads five encrypted texts, and they rarely change.
  let lastRead: { stored: string; value: string } | undefined;

  function decode(stored: string): unknown {
    if (lastRead?.stored === stored) return lastRead.value;
    const value = form.decode(stored);
    lastRead = typeof value === 'string' ? { stored, value } : undefined;
    return value;
  }

  async function getOrThrow() {
    const stored = await form.store.read(key);
    return stored === null ? undefined : ((decode(stored) ?? undefined) as Value | undefined);
  }

  return {
    get: () => getOrThrow().catch(() => undefined),
    getOrThrow,
    async set(value) {
      if (skips?.(value)) return;
      try {
        await form.store.write(key, form.encode(value ?? null));
      } catch (error) {
        if (failure === 'passed') throw error;
      }
    },
    remove: () => form.store.remove([key]).catch(() => {}),
  };
}
