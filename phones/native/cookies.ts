import type { System } from './device.ts';
import type { HttpResponse } from './network.ts';

export type Cookies = ReturnType<typeof createCookies>;

/** The phone's cookies. Web views share them with every request that wants credentials. */
export function createCookies(system: System) {
  const kept = new Map<string, string>();

  return {
    kept,
    clear() {
      const hadSome = kept.size > 0;
      kept.clear();
      return hadSome;
    },
    addTo(headers: Record<string, string>) {
      const ours = [...kept].map(([name, value]) => `${name}=${value}`).join('; ');
      if (!ours) return headers;
      const [name = 'Cookie', given] =
        Object.entries(headers).find(([each]) => /^cookie$/i.test(each)) ?? [];
      // Android replaces the app's own cookies, and iOS adds them as a second value.
      const both = given && system === 'ios' ? `${ours},${given}` : ours;
      return { ...headers, [name]: both };
    },
    keep({ headers }: HttpResponse) {
      for (const [header, text] of headers) {
        const [, name, value] = /^([^=;]+)=([^;]*)/.exec(text) ?? [];
        if (/^set-cookie$/i.test(header) && name) kept.set(name, value ?? '');
      }
    },
  };
}
