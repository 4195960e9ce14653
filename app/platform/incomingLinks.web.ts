import { AppConfiguration } from '@/foundation/configuration';

/** Wherever the client is served from, its address counts as one of the web shop. */
export async function getLaunchingLink(): Promise<string | undefined> {
  return `${AppConfiguration.deepLinkBseUrl}${location.pathname}${location.search}`;
}

/** A browser opens each link with a new start. */
export function onIncomingLink() {
  return () => {};
}
