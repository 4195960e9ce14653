import { Screen } from '@/components/basics/Screen';
import { EmptyState } from '@/components/content/EmptyState';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { MenuSearchBarWidget } from '@/components/headers/MenuSearchBarWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';

export function HomePage() {
  const header = (
    <>
      <PromotionalBarWidget />
      <MenuHeader wishlist cart />
      <MenuSearchBarWidget />
    </>
  );
  return (
    <Screen aboveTabs header={header}>
      <EmptyState icon="sparkle" title="Coming soon" message="This page is still being made." />
    </Screen>
  );
}
