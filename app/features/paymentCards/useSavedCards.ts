import { useState } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import { NEW_ENTRY, useOneAtATime } from '@/foundation/hooks/useOneAtATime';
import { showSnackbar } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { ApiResponse } from '@/foundation/records/common';
import type { SavedCard, CardEditRequest } from '@/foundation/records/wallet';
import { messageOf } from '@/foundation/refusal';
import {
  AddPaymentCardAction,
  DeletePaymentMethodAPIAction,
  EditSavedPayMethodAPIAction,
  SavedPaymentListAPIAction,
  SetDefaultPayMethodAPIAction,
} from '@/state/actions/wallet';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useOnAnySuccess, useOnSignOut } from '@/state/listening';
import type { RootState } from '@/state/rootReducer';
import { useRequest } from '@/state/useRequest';
import type { CardEntry } from './cardRules';

export type SavedCards = ReturnType<typeof useSavedCards>;

const isChanging = ({ AddNewAddressReducer, CartReducer, PaymentMethodReducer }: RootState) =>
  AddNewAddressReducer.onLoadAddSavedPayment ||
  CartReducer.onLoadEditSavePayMethod ||
  CartReducer.onLoadPayMethod ||
  PaymentMethodReducer.onLoad;

const isListLoading = (state: RootState) => state.AddNewAddressReducer.onLoadSavedPaymentList;

function showMessage(response: ApiResponse) {
  const message = messageOf(response);
  if (message) showSnackbar(message);
}

/**
 * The customer's cards, loaded at every focus, and their changes, which go on when the page is
 * left. `announcesDefault` shows the server's message for a
 * new default.
 */
export function useSavedCards({ announcesDefault }: { announcesDefault: boolean }) {
  const dispatch = useAppDispatch();
  const [cards, setCards] = useState<SavedCard[]>();
  const { run, changing, busy } = useOneAtATime(useAppSelector(isChanging));
  const isReloading = useLatest(useAppSelector(isListLoading));

  const list = useRequest(SavedPaymentListAPIAction);
  const reload = () => void list.send();
  useOnFocus(reload);
  useOnSignOut(() => setCards(undefined));

  // After a removal it is the worker that requests the list.
  useOnAnySuccess(SavedPaymentListAPIAction, ({ result }) => {
    setCards((shown) => result?.data?.cards ?? shown ?? []);
  });

  function receive(changed: SavedCard[] | undefined) {
    if (changed) setCards(changed);
    // A load that began before the change would bring the old list back.
    if (!changed || isReloading.current) reload();
  }

  // A change may come from a page that has been left, or from an earlier visit of this one.
  useOnAnySuccess(AddPaymentCardAction, ({ result }) => receive(result?.data?.cards));
  useOnAnySuccess(EditSavedPayMethodAPIAction, ({ result }) =>
    receive(result?.data?.cards?.data?.cards),
  );

  const add = (cardInfo: CardEntry) =>
    run(NEW_ENTRY, () => dispatch(AddPaymentCardAction({ cardInfo })));

  const edit = (request: CardEditRequest) =>
    run(request.cardId, async () => {
      const outcome = await dispatch(EditSavedPayMethodAPIAction(request));
      if (outcome.kind === 'success') showMessage(outcome.result);
    });

  const makeDefault = ({ cardId }: SavedCard) =>
    run(cardId, async () => {
      const outcome = await dispatch(SetDefaultPayMethodAPIAction({ cardId }));
      if (outcome.kind !== 'success') return;
      if (announcesDefault) showMessage(outcome.result);
      await list.send();
    });

  const remove = ({ cardId, isDefault, paymentId: paymentInstrumentId }: SavedCard) =>
    run(cardId, async () => {
      const action = DeletePaymentMethodAPIAction({ isDefault, paymentInstrumentId });
      const outcome = await dispatch(action);
      if (outcome.kind !== 'success') return;
      // The reload may be slow or fail, and the card must not be offered meanwhile.
      setCards((shown) => shown?.filter((card) => card.cardId !== cardId));
    });

  return {
    /** Nothing until a response has come. */
    cards,
    /** The first load has failed. */
    failed: !cards && !list.pending && list.failure !== undefined,
    reload,
    /** A change is under way, and no other is accepted. */
    busy,
    /** The id of the card that is being changed. */
    changing,
    adding: changing === NEW_ENTRY,
    add,
    edit,
    makeDefault,
    remove,
  };
}
