/*
 * A browser's tabs share one session. A tab that still shows the last customer's pages would buy
 * with the next one's card, so it starts afresh.
 */
const tabs = new BroadcastChannel('marvix-session');
tabs.onmessage = () => location.reload();

export const reloadOtherTabs = () => tabs.postMessage('replaced');
