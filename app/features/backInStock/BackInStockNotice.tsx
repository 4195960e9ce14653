/*
 * Draws the two stages of a back-in-stock request from the state of `useBackInStock`: a loader
 * while it is pending, then a sheet with the message. Dismissing the sheet and pressing its button
 * both run `closeNotice`, which also dispatches the clearing action.
 */
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { ProductMessageWidget } from '@/components/overlays/ProductMessageWidget';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { BackInStock } from './useBackInStock';

/** The loader while a back-in-stock notice is asked for, and then the shop's promise. */
export function BackInStockNotice({ pending, isNoticeOpen, message, closeNotice }: BackInStock) {
  // Serves both as the sheet's label and as the visible heading.
  const title = useLocalization().localize.fPCProductDetail.data.keepMePosted;
  return (
    <>
      <PrimaryLoader visible={pending} />
      <Sheet label={title} open={isNoticeOpen} onClose={closeNotice}>
        <ProductMessageWidget
          icon="bell"
          tone="success"
          from="notify"
          title={title}
          message={message}
          onPressGotIt={closeNotice}
        />
      </Sheet>
    </>
  );
}
