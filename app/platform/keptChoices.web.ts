import type { keepChoice as PhoneKeep, keptChoice as PhoneKept } from './keptChoices';

const KEY = 'choices';

function readChoices(): Map<string, string> {
  try {
    return new Map(JSON.parse(sessionStorage.getItem(KEY) ?? '[]'));
  } catch {
    return new Map();
  }
}

const choices = readChoices();
/** Those from before the reload whose pages have not reported a choice since. */
const earlier = new Map(choices);

function change(page: string, choice?: string) {
  earlier.delete(page);
  if (choice === undefined) choices.delete(page);
  else choices.set(page, choice);
  try {
    if (choices.size > 0) sessionStorage.setItem(KEY, JSON.stringify([...choices]));
    else sessionStorage.removeItem(KEY);
  } catch {
    // A browser may refuse to store anything. Then a reload starts afresh.
  }
}

export const keptChoice: typeof PhoneKept = (page) => earlier.get(page);

export const forgetEarlierChoices = () => earlier.forEach((_choice, page) => change(page));

export const keepChoice: typeof PhoneKeep = (page, choice) => {
  if (choice !== undefined) change(page, choice);
  return () => change(page);
};
