import { keyValueStore } from './keyValueStore';

/** Texts that outlast a reload in the browser, where each tab has its own, and a restart on a phone. */
export const tabStore = keyValueStore;
