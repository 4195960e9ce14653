/* What the analytics and personalisation services hear of a list. */
import { viewCategory } from '@/foundation/analytics/insiderEvents';
import { uxCamViewCategory } from '@/foundation/analytics/uxCamEvents';
import { AppConfiguration } from '@/foundation/configuration';
import { withQuery } from '@/foundation/queries';
import { nameOf } from './listQuery';
import type { ListSource } from './listSource';

export function reportViewedCategory(link: string) {
  viewCategory(link, 'Viewed Category Page');
  uxCamViewCategory(link);
}

/** Names the page of the web shop that shows the same list. */
export function pageViewOf(source: ListSource, title?: string) {
  const { link, search } = nameOf(source);
  const path = link ? `/c/${link}` : withQuery('/search', { text: search });
  return {
    type: 'CATEGORY',
    data: title ? [title] : [],
    url: AppConfiguration.deepLinkBseUrl + path,
  };
}
