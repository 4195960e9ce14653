import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { EnableFastBuySheet } from './EnableFastBuySheet';
import { FastBuyPopUpPage } from './FastBuyPopUpPage';
import type { FastBuy } from './useFastBuy';

/** All that a Fast Buy lays over its screen. */
export function FastBuySheets({ attempt, notice, pay, cancel }: FastBuy) {
  switch (attempt?.stage) {
    case undefined:
      return null;
    case 'inviting':
      return <EnableFastBuySheet open onClose={cancel} />;
    case 'choosing':
      return (
        <FastBuyPopUpPage
          item={attempt.item}
          notice={notice}
          earlier={attempt.earlier}
          onDone={pay}
          onClose={cancel}
        />
      );
    case 'checking':
    case 'ordering':
      return <PrimaryLoader visible />;
  }
}
