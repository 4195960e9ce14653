import { Screen } from '@/components/basics/Screen';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { MenuSearchBarWidget } from '@/components/headers/MenuSearchBarWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';

/** The top of a tab, with nothing under it. */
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
    />
  );
}
