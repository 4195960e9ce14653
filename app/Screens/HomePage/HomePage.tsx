import { useEffect } from 'react';
import { Screen } from '@/components/basics/Screen';
import { useReaderReturn } from '@/components/basics/useReaderReturn';
import { FailedState } from '@/components/content/EmptyState';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { MenuSearchBarWidget } from '@/components/headers/MenuSearchBarWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { StartSalesforceChat } from '@/components/support/StartSalesforceChat';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { lockPortrait } from '@/platform/orientation';
import { HomeFeed } from './feed/HomeFeed';
import { useHomeFeed } from './useHomeFeed';
import { useIsScrollingDown } from './useIsScrollingDown';
import { HomeLoader } from './widgets/HomeLoader';

/** The first screen: the sections that the back end chooses, in its order. */
export function HomePage() {
  const { layout, content, hasFailed, reload } = useHomeFeed();
  const { isScrollingDown, onScroll } = useIsScrollingDown();
  useEffect(() => void lockPortrait(), []);
  useReaderReturn();
  // The back key ends here: it does not leave the app.
  useHardwareBack(() => true);

  const header = (
    <>
      <PromotionalBarWidget />
      <MenuHeader wishlist cart isHomeApi={false} />
      <MenuSearchBarWidget />
    </>
  );

  return (
    <Screen aboveTabs header={header}>
      {layout && <HomeFeed layout={layout} content={content} onScroll={onScroll} />}
      {!layout && (hasFailed ? <FailedState onRetry={reload} /> : <HomeLoader />)}
      <StartSalesforceChat isAway={isScrollingDown} />
    </Screen>
  );
}
