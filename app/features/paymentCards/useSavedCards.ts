import { useSavedEntries } from '@/features/savedEntries/useSavedEntries';
import { NEW_ENTRY } from '@/foundation/hooks/useOneAtATime';
import { messageOf } from '@/foundation/messageOf';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import type { SavedCard, CardEditRequest } from '@/foundation/records/wallet';
import { joinPresent } from '@/foundation/text';
import {
  AddPaymentCardAction,
  DeletePaymentMethodAPIAction,
  EditSavedPayMethodAPIAction,
  SavedPaymentListAPIAction,
  SetDefaultPayMethodAPIAction,
} from '@/state/actions/wallet';
import { useAppDispatch } from '@/state/hooks';
import { useOnAnySuccess } from '@/state/listening';
import type { RootState } from '@/state/rootReducer';
import { useRequest } from '@/state/useRequest';
import { expiryOf, type CardEntry } from './cardRules';

export type SavedCards = ReturnType<typeof useSavedCards>;

const isChanging = ({ AddNewAddressReducer, CartReducer, PaymentMethodReducer }: RootState) =>
  AddNewAddressReducer.onLoadAddSavedPayment ||
  CartReducer.onLoadEditSavePayMethod ||
  CartReducer.onLoadPayMethod ||
  PaymentMethodReducer.onLoad;

interface Lists {
  cards?: SavedCard[];
}

const listsOf = (cards: SavedCard[] | null | undefined): Lists | undefined =>
  cards ? { cards } : undefined;

const factsOf = (id: string) => (lists: Lists | undefined) => {
  const card = lists?.cards?.find(({ cardId }) => cardId === id);
  return card && joinPresent([expiryOf(card)?.text, card.nameOnCard, `${card.isDefault}`]);
};

function showMessage(response: ApiResponse) {
  const message = messageOf(response);
  if (message) showSnackbar(message);
}

/**
 * The customer's cards and their changes, which go on when the page is left. `announcesDefault`
 * shows the server's message for a new default.
 */
export function useSavedCards({ announcesDefault }: { announcesDefault: boolean }) {
  const dispatch = useAppDispatch();
  const entries = useSavedEntries({
    list: useRequest(SavedPaymentListAPIAction),
    listsIn: ({ data }) => listsOf(data?.cards),
    listFamilies: [SavedPaymentListAPIAction.family],
    isChanging,
  });
  const { lists, changing, hasFailed, receive, reload } = entries;
  const adding = useRequest(AddPaymentCardAction, { showsFailure: true });
  const editing = useRequest(EditSavedPayMethodAPIAction, {
    showsFailure: true,
    onSettled: (outcome) => {
      if (outcome.kind === 'success') showMessage(outcome.result);
    },
  });
  const choosing = useRequest(SetDefaultPayMethodAPIAction, {
    onSettled: (outcome) => {
      if (outcome.kind === 'success' && announcesDefault) showMessage(outcome.result);
    },
  });

  // After a removal, or a change that got no response, it is the worker that requests the list.
  useOnAnySuccess(SavedPaymentListAPIAction, ({ result }) => {
    const cards = result?.data?.cards;
    // Here null is an empty wallet, as for addresses and orders.
    entries.show(listsOf(cards === null ? [] : cards));
  });
  // A change may come from a page that has been left, or from an earlier visit of this one.
  useOnAnySuccess(AddPaymentCardAction, ({ result }) => receive(listsOf(result?.data?.cards)));
  useOnAnySuccess(EditSavedPayMethodAPIAction, ({ result }) =>
    receive(listsOf(result?.data?.cards?.data?.cards)),
  );
  useOnAnySuccess(SetDefaultPayMethodAPIAction, reload);

  const edit = (request: CardEditRequest) =>
    entries.edit(request.cardId, factsOf(request.cardId), () => editing.send(request));

  /** Shows a change at once, because the reload may be slow or fail. */
  const adjust = (change: (cards: SavedCard[]) => SavedCard[]) =>
    entries.setLists((shown) => shown?.cards && { cards: change(shown.cards) });

  const makeDefault = ({ cardId }: SavedCard) =>
    void entries.change(cardId, async () => {
      const { kind } = await choosing.send({ cardId });
      if (kind !== 'success') return;
      adjust((cards) => cards.map((card) => ({ ...card, isDefault: card.cardId === cardId })));
    });

  const remove = ({ cardId, isDefault, paymentId: paymentInstrumentId }: SavedCard) =>
    void entries.remove(cardId, factsOf(cardId), DeletePaymentMethodAPIAction, async () => {
      const action = DeletePaymentMethodAPIAction({ isDefault, paymentInstrumentId });
      const outcome = await dispatch(action);
      if (outcome.kind !== 'success') return;
      adjust((cards) => cards.filter((card) => card.cardId !== cardId));
    });

  return {
    /** Nothing until a response has come. */
    cards: lists && (lists.cards ?? []),
    /** The first load has failed. */
    failed: hasFailed && !lists,
    reload,
    /** A change is under way, and no other is accepted. */
    busy: entries.busy,
    /** The id of the card that is being changed. */
    changing,
    adding: changing === NEW_ENTRY,
    add: (cardInfo: CardEntry) => entries.add(() => adding.send({ cardInfo })),
    edit,
    makeDefault,
    remove,
  };
}
