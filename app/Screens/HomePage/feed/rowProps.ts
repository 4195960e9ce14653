import type { HomeSection, HomeSectionType } from '@/foundation/records/home';
import type { FeedContent } from '../useHomeFeed';

export interface RowProps<Type extends HomeSectionType> {
  section: HomeSection<Type>;
  content: FeedContent;
}
