import { Screen } from '@/components/basics/Screen';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { AddCardBottomSheet } from '@/features/paymentCards/AddCardBottomSheet';
import { PaymentCardList } from '@/features/paymentCards/PaymentCardList';
import { useSavedCards } from '@/features/paymentCards/useSavedCards';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { SavedCard } from '@/foundation/records/wallet';
import type { PurchaseFeature } from '../purchaseFeatures';
import { BottomButtonGroup } from './BottomButtonGroup';

/** The account's cards, as the last step in setting up a feature. */
export function PaymentMethodPage({ feature }: { feature: PurchaseFeature }) {
  const { goBack, navigate } = useNavigate();
  const wallet = useSavedCards({ announcesDefault: true });
  const sheet = useSheet<SavedCard | undefined>();

  return (
    <Screen
      scroll
      narrow
      header={
        <ProductHeaderWidget
          title="Payment Method"
          isHomeApi={feature.isHomeApi}
          onPressBack={goBack}
        />
      }
      footer={
        <BottomButtonGroup
          addButtonTitle="Add New Payment Method"
          navigateButtonTitle={`${feature.name} Settings`}
          busy={wallet.busy}
          adding={wallet.adding}
          onPressAddButton={() => sheet.open(undefined)}
          onPressNavigateButton={() => navigate(feature.routes.settings)}
        />
      }
    >
      {wallet.failed ? (
        <FailedState onRetry={wallet.reload} />
      ) : (
        <PaymentCardList wallet={wallet} onEdit={sheet.open} />
      )}
      {wallet.cards?.length === 0 && <EmptyState icon="card" title="No Card Available" />}
      <AddCardBottomSheet
        wallet={wallet}
        openAddCardSheet={sheet.isOpen}
        selectedCard={sheet.subject}
        nameEditable
        onCloseBottomSheet={sheet.close}
      />
    </Screen>
  );
}
