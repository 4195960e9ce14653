import { useState } from 'react';
import { useSavedEntries } from '@/features/savedEntries/useSavedEntries';
import { NEW_ENTRY } from '@/foundation/hooks/useOneAtATime';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem, DefaultAddressData } from '@/foundation/records/address';
import { asText } from '@/foundation/text';
import type { RequestCreator } from '@/state/actionRecords';
import {
  AddNewAddressAction,
  AddressListAPIAction,
  DeleteAddressAction,
  EditNewAddressAction,
  SetDefaultAddresstAction,
} from '@/state/actions/addresses';
import { CartAddressListAPIAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { useOnAnySuccess } from '@/state/listening';
import type { RootState } from '@/state/rootReducer';
import { useRequest } from '@/state/useRequest';
import { addressCardProps } from './addressCards';
import type { AddressType } from './addressRules';
import type { AddressSheetDescriptor } from './ShippingAddressBottomSheet';

export type AddressBook = ReturnType<typeof useAddressBook>;

interface AddressBookOptions {
  /** The checkout has a list request of its own, whose failure counts as one of the cart. */
  listAction?: RequestCreator<'API_ADDRESS' | 'API_CART_ADDRESS'>;
}

const isChanging = ({ AddNewAddressReducer, AddressValidationReducer }: RootState) =>
  AddNewAddressReducer.onLoad ||
  AddNewAddressReducer.onLoadAddressRemove ||
  AddressValidationReducer.onLoad;

const LISTS = [AddressListAPIAction, CartAddressListAPIAction];

type Lists = Partial<Record<AddressType, AddressItem[]>>;

const listsOf = (data: DefaultAddressData | null | undefined): Lists | undefined =>
  data?.address && {
    Shipping: data.address.shipppingAddreses,
    Billing: data.address.billingAddresses,
  };

const factsOf = (addressId: string) => (lists: Lists | undefined) => {
  const found = Object.values(lists ?? {})
    .flat()
    .filter(({ id }) => asText(id) === addressId);
  return found.length > 0 ? JSON.stringify(found.map(addressCardProps)) : undefined;
};

/** The customer's addresses and their changes, which go on when the page is left. */
export function useAddressBook({ listAction = AddressListAPIAction }: AddressBookOptions = {}) {
  const dispatch = useAppDispatch();
  const [savedType, setSavedType] = useState<AddressType>();
  const entries = useSavedEntries({
    list: useRequest(listAction),
    listsIn: ({ data }) => listsOf(data),
    listFamilies: LISTS.map(({ family }) => family),
    isChanging,
  });
  const { lists, changing, hasFailed, receive } = entries;
  const adding = useRequest(AddNewAddressAction, { showsFailure: true });
  const editing = useRequest(EditNewAddressAction, { showsFailure: true });
  const choosing = useRequest(SetDefaultAddresstAction);

  // After a change that got no response it is the worker that requests the list.
  useOnAnySuccess(AddressListAPIAction, ({ result }) => entries.show(listsOf(result?.data)));
  useOnAnySuccess(CartAddressListAPIAction, ({ result }) => entries.show(listsOf(result?.data)));
  // A change may come from a page that has been left, or from an earlier visit of this one.
  useOnAnySuccess(AddNewAddressAction, ({ result }) => receive(listsOf(result?.data)));
  useOnAnySuccess(EditNewAddressAction, ({ result }) => receive(listsOf(result?.data)));
  useOnAnySuccess(DeleteAddressAction, ({ result }) => receive(listsOf(result?.data)));
  useOnAnySuccess(SetDefaultAddresstAction, ({ result }) => receive(listsOf(result)));

  function save(payload: AddressFormPayload) {
    const { addressId } = payload;
    const type = payload.shippingAddress ? 'Shipping' : 'Billing';
    setSavedType(type);
    if (!addressId) return entries.add(() => adding.send(payload));

    return entries.edit(addressId, factsOf(addressId), () => editing.send(payload));
  }

  function current(opened: AddressSheetDescriptor | undefined) {
    if (!opened?.itemData?.id || !lists) return opened;
    const { type, itemData } = opened;
    const listed = lists[type]?.find(({ id }) => id === itemData.id);
    return { type, itemData: listed ?? { ...itemData, id: '' } };
  }

  const remove = ({ id }: AddressItem) =>
    void entries.remove(id, factsOf(id), DeleteAddressAction, () =>
      dispatch(DeleteAddressAction(id)),
    );

  const makeDefault = ({ id }: AddressItem, type: AddressType) =>
    void entries.change(id, () =>
      choosing.send({
        addressId: id,
        billingAddress: type === 'Billing',
        shippingAddress: type === 'Shipping',
      }),
    );

  /** Nothing until a response has come. */
  const addresses = (type: AddressType) => lists && (lists[type] ?? []);

  return {
    addresses,
    /** The first load has failed. */
    failed: hasFailed && !lists,
    reload: entries.reload,
    /** For the sheet's `addressDataList`: nothing while it may be out of date. */
    knownShipping: entries.isLoading || hasFailed ? undefined : addresses('Shipping'),
    /** A change is under way, and no other is accepted. */
    busy: entries.busy,
    /** The id of the address that is being changed. */
    changing,
    /** The list to which an address is being added. */
    adding: changing === NEW_ENTRY ? savedType : undefined,
    /**
     * What a sheet was opened for, with the address as it was last listed. One that is gone has no
     * id, so that it is added again.
     */
    current,
    save,
    remove,
    makeDefault,
  };
}
