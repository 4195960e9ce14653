/* Reads a web-shop address as the list that it names. */
import { decodeLeniently, queryPairs } from '@/foundation/queries';

/** How a request names its list. */
export interface ListName {
  link?: string;
  search?: string;
}

export interface AddressedList {
  name: ListName;
  sort?: string;
  /** The web shop's refinements, in the back end's filter language. */
  filter?: string;
}

type Pairs = [key: string, value: string][];

/** Of a key that comes twice, the first value counts. */
const firstValues = (pairs: Pairs) =>
  new Map(pairs.filter(([key], index) => pairs.findIndex(([other]) => other === key) === index));

/** As a web form writes a query: "+" is a space, and a value may hold "=" and "?". */
function formPairs(address: string): Pairs {
  const [, query = ''] = address.split(/\?(.*)/s);
  return query.split('&').map((pair) => {
    const [key = '', value = ''] = pair.replaceAll('+', ' ').split(/=(.*)/s);
    return [decodeLeniently(key), decodeLeniently(value)];
  });
}

/** "prefn1=metal&prefv1=Gold|Silver" gives "c_metal=Gold,Silver". Half a pair gives nothing. */
function refinementClauses(address: string) {
  const query = firstValues(queryPairs(address.replaceAll('+', ' ')));
  return [...query].flatMap(([key, attribute]) => {
    const values = key.includes('prefn') && query.get(key.replace('prefn', 'prefv'));
    return attribute && values ? [`c_${attribute}=${values.replaceAll('|', ',')}`] : [];
  });
}

function nameIn(address: string, text?: string): ListName | undefined {
  if (address.includes('/c/')) {
    const link = /\/c\/([^/?]+)/.exec(address)?.[1];
    return link ? { link } : undefined;
  }
  return address.includes('/search') ? { search: text } : undefined;
}

/** Nothing for an address that names neither a category nor a search. */
export function readWebAddress(url: string): AddressedList | undefined {
  // A link with the app's own scheme leaves a path without its first slash.
  const [address = ''] = `/${url}`.split('#');
  const form = firstValues(formPairs(address));
  const name = nameIn(address, form.get('text'));
  if (!name) return undefined;

  const [least, most] = [form.get('pmin'), form.get('pmax')];
  const price = least && most ? [`price=(${least}..${most})`] : [];
  const filter = [...refinementClauses(address), ...price].join(':');
  return { name, sort: form.get('srule') || undefined, filter: filter || undefined };
}
