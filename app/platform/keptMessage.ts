import { keyValueStore } from './keyValueStore';

const KEY = 'keptMessage';

/** What the next start tells the shopper if the app ends now. Without a text, nothing. */
export function keepMessage(message?: string) {
  const kept = message ? keyValueStore.write(KEY, message) : keyValueStore.remove([KEY]);
  kept.catch(() => {});
}

/** What was kept when the app ended, once. */
export async function takeKeptMessage() {
  const message = await keyValueStore.read(KEY).catch(() => null);
  if (message) keepMessage();
  return message ?? undefined;
}
