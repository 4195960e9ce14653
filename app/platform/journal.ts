export type JournaledService =
  | 'analytics'
  | 'performance'
  | 'sessionRecording'
  | 'engagement'
  | 'marketingCloud'
  | 'monitoring'
  | 'liveChat'
  | 'deviceProfiling'
  | 'social'
  | 'payments'
  | 'notifications'
  | 'splash'
  | 'orientation'
  | 'quickActions'
  | 'webView'
  | 'links';

export interface JournalEntry {
  service: JournaledService;
  call: string;
  args: unknown[];
}

export const JOURNAL_LIMIT = 2000;

/** What the development implementations were told, oldest first. In memory only. */
export const journal: JournalEntry[] = [];

declare global {
  /** The journal, for a browser's console and for journeys. */
  var marvixJournal: JournalEntry[] | undefined;
}
globalThis.marvixJournal = journal;

export function note(service: JournaledService, call: string, ...args: unknown[]) {
  if (journal.push({ service, call, args }) > JOURNAL_LIMIT) journal.shift();
}

/** For when the shopper changes: the entries hold their name and e-mail address. */
export function clearJournal() {
  journal.length = 0;
}

/** A development implementation whose calls do nothing but write to the journal. */
export function noting<Call extends string>(service: JournaledService, calls: Call[]) {
  const noted = calls.map((call) => [call, (...args: unknown[]) => note(service, call, ...args)]);
  return Object.fromEntries(noted) as Record<Call, (...args: unknown[]) => void>;
}
