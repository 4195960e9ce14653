import { Screen } from '@/components/basics/Screen';
import { AddEntryButton } from '@/components/choices/SavedEntryCard';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { usePageView } from '@/components/personalisation/usePageView';
import { AddCardBottomSheet } from '@/features/paymentCards/AddCardBottomSheet';
import { PaymentCardList } from '@/features/paymentCards/PaymentCardList';
import { useSavedCards } from '@/features/paymentCards/useSavedCards';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { SavedCard } from '@/foundation/records/wallet';

/** The customer's cards. For the order details page it is also the picker of a card. */
export function SavePayment({ params }: ScreenProps<'SavePayment'>) {
  const { savedPayment } = useLocalization().localize;
  const { goBack, navigate } = useNavigate();
  const wallet = useSavedCards({ announcesDefault: false });
  const sheet = useSheet<SavedCard | undefined>();
  usePageView('/payment-details');

  function pickForOrder(CardData: SavedCard) {
    const { id, orderID, orderDate, filterSelectedValue } = params.fullOrderDetils ?? {};
    navigate('OrderDetails', {
      CardData,
      orderItemType: { orderType: 'Stavio', orderStatus: params.status },
      id,
      orderID,
      orderDate,
      filterSelectedValue,
    });
  }

  const isEmpty = wallet.cards?.length === 0;
  const addButton = (
    <AddEntryButton
      title={savedPayment.addNewCard}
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
      header={<ProductHeaderWidget title={savedPayment.savedPayments} onPressBack={goBack} />}
    >
      {wallet.failed ? (
        <FailedState onRetry={wallet.reload} />
      ) : (
        <PaymentCardList
          wallet={wallet}
          textsFor={(card) => ({
            title: card.cardTypeCode,
            editTitle: savedPayment.edit,
            removeTitle: savedPayment.remove,
          })}
          onChoose={params.fromPageName === 'orderDetails' ? pickForOrder : undefined}
          onEdit={sheet.open}
        />
      )}
      {isEmpty ? (
        <EmptyState icon="card" title="No Card Available">
          {addButton}
        </EmptyState>
      ) : (
        (wallet.cards || wallet.failed) && addButton
      )}
      <AddCardBottomSheet
        wallet={wallet}
        openAddCardSheet={sheet.isOpen}
        selectedCard={sheet.subject}
        onCloseBottomSheet={sheet.close}
      />
    </Screen>
  );
}
