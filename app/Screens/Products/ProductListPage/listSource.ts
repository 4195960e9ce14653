/* Which list a page's parameters ask for. */
import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import { readWebAddress, type AddressedList } from './webAddress';

export type ListSource =
  | { kind: 'category'; link: string }
  | { kind: 'search'; search: string; isDeepLink: boolean }
  | ({ kind: 'address' } & AddressedList);

/** Nothing where the parameters name no list. */
export function sourceOf(params: ProductListParams): ListSource | undefined {
  const { url, search, link, isDeepLink = false } = params;
  if (url) {
    const address = readWebAddress(url);
    return address && { kind: 'address', ...address };
  }
  if (search) return { kind: 'search', search, isDeepLink };
  return link ? { kind: 'category', link } : undefined;
}
