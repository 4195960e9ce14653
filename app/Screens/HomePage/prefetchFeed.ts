import { prefetchPicture } from '@/components/media/CachedImage';
import { pictureAddress } from '@/components/media/pictureAddress';
import type { ApiResponse } from '@/foundation/records/common';
import type { HomeSection } from '@/foundation/records/home';
import { APIPaths } from '@/services/http/APIPaths';
import { prefetch, prefetchedBody } from '@/services/http/prefetch';
import { inOrder } from './feed/layoutRules';

/** Requests the layout, and then its first banner, before the page is mounted. */
export async function prefetchFeed() {
  await prefetch(APIPaths.HOME_API);
  const hero = inOrder(prefetchedLayout() ?? []).find((section) => section.type === 'hero');
  const picture = hero?.data?.[0]?.image;
  if (typeof picture === 'string') prefetchPicture(pictureAddress(picture, 'large'));
}

export function prefetchedLayout() {
  const body = prefetchedBody(APIPaths.HOME_API) as ApiResponse<HomeSection[]> | undefined;
  return Array.isArray(body?.data) ? body.data : undefined;
}
