// No repetition inside a label may repeat itself: that takes exponential time on a long word.
const label = /[a-z\d](?:[a-z\d-]*[a-z\d])?/.source;
const host = `(?:(?:${label}\\.)+[a-z]{2,}|(?:\\d{1,3}\\.){3}\\d{1,3})`;
const path = /(?:\/[-a-z\d%_.~+]*)*/.source;
const query = /(?:\?[;&a-z\d%_.~+=-]*)?/.source;
const fragment = /(?:#[-a-z\d_]*)?/.source;

const webAddress = new RegExp(`^(?:https?://)?${host}(?::\\d+)?${path}${query}${fragment}$`, 'i');

export const isValidURL = (text: string) => webAddress.test(text);
