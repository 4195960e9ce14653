import { tabStore } from './tabStore';

const KEY = 'keptMessage';

/** What the next start tells the shopper if the app ends now. Without a text, nothing. */
export function keepMessage(message?: string) {
  const kept = message ? tabStore.write(KEY, message) : tabStore.remove([KEY]);
  kept.catch(() => {});
}

/** What was kept when the app ended, once. */
export async function takeKeptMessage() {
  const message = await tabStore.read(KEY).catch(() => null);
  if (message) keepMessage();
  return message ?? undefined;
}
