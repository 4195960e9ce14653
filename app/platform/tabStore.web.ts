import type { tabStore as Phone } from './tabStore';

/** Each call takes effect at once, so that a reload right after it loses nothing. */
export const tabStore: typeof Phone = {
  read: async (key) => sessionStorage.getItem(key),
  write: async (key, text) => sessionStorage.setItem(key, text),
  remove: async (keys) => keys.forEach((key) => sessionStorage.removeItem(key)),
};
