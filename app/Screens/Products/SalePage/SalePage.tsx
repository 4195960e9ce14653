import { Screen } from '@/components/basics/Screen';
import { ContinueShopping, EmptyState } from '@/components/content/EmptyState';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { MenuSearchBarWidget } from '@/components/headers/MenuSearchBarWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';

/** The top of a tab, and the way to where the sales are. */
export function SalePage() {
  return (
    <Screen
      header={
        <>
          <PromotionalBarWidget />
          <MenuHeader wishlist cart />
          <MenuSearchBarWidget />
        </>
      }
    >
      <EmptyState icon="tag" title="You'll find our sales on the home page">
        <ContinueShopping />
      </EmptyState>
    </Screen>
  );
}
