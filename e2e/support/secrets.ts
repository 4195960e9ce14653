import { decrypt } from '../../app/foundation/storage/saltedCipher.ts';
import { localSettings } from '../../scripts/settings.ts';
import { storeAsText } from './insideApp.ts';
import type { BrowserPage as Page } from './page.ts';

interface Sighting {
  place: string;
  text: string;
}

declare global {
  var reportSighting: (sighting: Sighting) => Promise<void>;
}

/** Also finds the number when it is written in groups. */
export const cardNumberPattern = (number: string) => new RegExp([...number].join('\\D?'));

/** Finds the digits only where they stand alone, not inside a token, a time or an amount. */
export const cvvPattern = (cvv: string) => new RegExp(`(?<![\\w.+/-])${cvv}(?![\\w+/-])`);

/** Runs in the page. A later look would miss what is removed again, as the journal is at a sign-in. */
function reportWrites() {
  const report = (place: string, value: unknown) =>
    void reportSighting({ place, text: typeof value === 'string' ? value : JSON.stringify(value) });

  const { setItem } = Storage.prototype;
  Storage.prototype.setItem = function (key, text) {
    report(`storage ${key}`, text);
    setItem.call(this, key, text);
  };

  for (const name of ['pushState', 'replaceState'] as const) {
    const change = history[name].bind(history);
    history[name] = (...args) => {
      report('history', args);
      change(...args);
    };
  }

  for (const name of ['debug', 'log', 'info', 'warn', 'error'] as const) {
    const log = console[name];
    console[name] = (...args) => {
      report('log', [args.map(String), args]);
      log(...args);
    };
  }

  let journal: typeof marvixJournal;
  Object.defineProperty(globalThis, 'marvixJournal', {
    get: () => journal,
    set(entries: NonNullable<typeof marvixJournal>) {
      journal = entries;
      entries.push = (...added) => {
        report('journal', added);
        return Array.prototype.push.apply(entries, added);
      };
    },
  });
}

/** The passphrase ships with the app, so an encrypted secret counts as stored. */
export function readable(text: string) {
  try {
    return decrypt(text, localSettings().MARVIX_STORAGE_PASSPHRASE ?? '');
  } catch {
    return text;
  }
}

/**
 * Records everything that the page stores, logs, tells an SDK or sends. Call it before the app
 * opens. `placesOf` names each place where a pattern has appeared since.
 */
export async function watchForSecrets(page: Page) {
  const sightings: Sighting[] = [];
  await page.exposeFunction('reportSighting', ({ place, text }: Sighting) => {
    sightings.push({ place, text: readable(text) });
  });
  await page.addInitScript(reportWrites);
  page.on('request', (request) => {
    sightings.push(
      { place: 'URL', text: request.url() },
      { place: 'headers', text: JSON.stringify(request.headers()) },
      { place: `body of ${new URL(request.url()).pathname}`, text: request.postData() ?? '' },
    );
  });

  return {
    /** The store is only seen at the moments when this is called. */
    async readStore() {
      sightings.push({ place: 'store', text: await storeAsText(page) });
    },
    placesOf(secret: RegExp) {
      const places = sightings.filter(({ text }) => secret.test(text)).map(({ place }) => place);
      return [...new Set(places)];
    },
  };
}
