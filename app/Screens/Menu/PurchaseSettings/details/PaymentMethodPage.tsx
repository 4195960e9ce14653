import { Screen } from '@/components/basics/Screen';
import { AddEntryButton } from '@/components/choices/SavedEntryCard';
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

  const isEmpty = wallet.cards?.length === 0;
  const addButton = (
    <AddEntryButton
      title="Add New Payment Method"
      isFirst={isEmpty}
      adding={wallet.adding}
      busy={wallet.busy}
      onPress={() => sheet.open(undefined)}
    />
  );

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
          addButton={!isEmpty && addButton}
          navigateButtonTitle={`${feature.name} Settings`}
          onPressNavigateButton={() => navigate(feature.routes.settings)}
        />
      }
    >
      {wallet.failed ? (
        <FailedState onRetry={wallet.reload} />
      ) : (
        <PaymentCardList wallet={wallet} onEdit={sheet.open} />
      )}
      {isEmpty && (
        <EmptyState icon="card" title="No Card Available">
          {addButton}
        </EmptyState>
      )}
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
