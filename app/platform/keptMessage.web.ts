const KEY = 'marvix-kept-message';

// Each tab has its own, which outlasts a reload. A browser may refuse to store anything.
export function keepMessage(message?: string) {
  try {
    if (message) sessionStorage.setItem(KEY, message);
    else sessionStorage.removeItem(KEY);
  } catch {
    // Then a reload says nothing.
  }
}

export async function takeKeptMessage() {
  try {
    return sessionStorage.getItem(KEY) ?? undefined;
  } catch {
    return undefined;
  } finally {
    keepMessage();
  }
}
