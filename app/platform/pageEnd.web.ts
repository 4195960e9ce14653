const KEY = 'marvix-kept-message';

export function keepAtPageEnd(messageOf: () => string | undefined) {
  window.addEventListener('pagehide', () => {
    const message = messageOf();
    if (message) sessionStorage.setItem(KEY, message);
  });
}

export function takeKeptMessage() {
  const message = sessionStorage.getItem(KEY);
  sessionStorage.removeItem(KEY);
  return message ?? undefined;
}
