import { useState } from 'react';
import { useLatest } from '@/foundation/hooks/useLatest';
import { NEW_ENTRY, useOneAtATime } from '@/foundation/hooks/useOneAtATime';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem, DefaultAddressData } from '@/foundation/records/address';
import type { RequestCreator } from '@/state/actionRecords';
import {
  AddNewAddressAction,
  AddressListAPIAction,
  DeleteAddressAction,
  EditNewAddressAction,
  SetDefaultAddresstAction,
} from '@/state/actions/addresses';
import { CartAddressListAPIAction } from '@/state/actions/cart';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useOnAnySuccess, useOnSignOut } from '@/state/listening';
import type { Result } from '@/state/requests';
import type { RootState } from '@/state/rootReducer';
import { useRequest } from '@/state/useRequest';
import type { AddressType } from './addressRules';

export type AddressBook = ReturnType<typeof useAddressBook>;

interface AddressBookOptions {
  /** The checkout has a list request of its own, whose failure counts as one of the cart. */
  listAction?: RequestCreator<'API_ADDRESS' | 'API_CART_ADDRESS'>;
}

type BookChange = 'ADD_NEW_ADDRESS' | 'EDIT_ADDRESS' | 'DELETE_ADDRESS';

const isChanging = ({ AddNewAddressReducer, AddressValidationReducer }: RootState) =>
  AddNewAddressReducer.onLoad ||
  AddNewAddressReducer.onLoadAddressRemove ||
  AddressValidationReducer.onLoad;

/**
 * The customer's addresses, loaded at every focus, and their changes, which go on when the page
 * is left.
 */
export function useAddressBook({ listAction }: AddressBookOptions = {}) {
  const dispatch = useAppDispatch();
  const [lists, setLists] = useState<Partial<Record<AddressType, AddressItem[]>>>();
  const [savedType, setSavedType] = useState<AddressType>();
  const { run, changing, busy } = useOneAtATime(useAppSelector(isChanging));

  /** A list that the response lacks stays as it is. */
  const show = (data: DefaultAddressData | undefined) =>
    setLists((shown) => ({
      Shipping: data?.address?.shipppingAddreses ?? shown?.Shipping,
      Billing: data?.address?.billingAddresses ?? shown?.Billing,
    }));

  const list = useRequest(listAction ?? AddressListAPIAction);
  // After a change that got no response it is the worker that requests the list.
  useOnAnySuccess(AddressListAPIAction, ({ result }) => show(result?.data));
  useOnAnySuccess(CartAddressListAPIAction, ({ result }) => show(result?.data));
  const isReloading = useLatest(list.pending);
  const reload = () => void list.send();
  useOnFocus(reload);
  useOnSignOut(() => setLists(undefined));

  function receive(data: DefaultAddressData | undefined) {
    if (data?.address) show(data);
    // A load that began before the change would bring the old lists back.
    if (!data?.address || isReloading.current) reload();
  }

  // A change may come from a page that has been left, or from an earlier visit of this one.
  const receiveBody = ({ result }: { result: Result<BookChange> }) => receive(result?.data);
  useOnAnySuccess(AddNewAddressAction, receiveBody);
  useOnAnySuccess(EditNewAddressAction, receiveBody);
  useOnAnySuccess(DeleteAddressAction, receiveBody);
  useOnAnySuccess(SetDefaultAddresstAction, ({ result }) => receive(result));

  function save(payload: AddressFormPayload) {
    const { addressId } = payload;
    if (addressId) run(addressId, () => dispatch(EditNewAddressAction(payload)));
    else run(NEW_ENTRY, () => dispatch(AddNewAddressAction(payload)));
    setSavedType(payload.shippingAddress ? 'Shipping' : 'Billing');
  }

  const remove = ({ id }: AddressItem) => run(id, () => dispatch(DeleteAddressAction(id)));

  const makeDefault = ({ id }: AddressItem, type: AddressType) =>
    run(id, () =>
      dispatch(
        SetDefaultAddresstAction({
          addressId: id,
          billingAddress: type === 'Billing',
          shippingAddress: type === 'Shipping',
        }),
      ),
    );

  const hasFailed = !list.pending && list.failure !== undefined;

  return {
    /** Nothing until a response has come. */
    addresses: (type: AddressType) => lists && (lists[type] ?? []),
    /** The first load has failed. */
    failed: hasFailed && !lists,
    reload,
    /** For the sheet's `addressDataList`: nothing while it may be out of date. */
    knownShipping: list.pending || hasFailed ? undefined : lists?.Shipping,
    /** A change is under way, and no other is accepted. */
    busy,
    /** The id of the address that is being changed. */
    changing,
    /** The list to which an address is being added. */
    adding: changing === NEW_ENTRY ? savedType : undefined,
    save,
    remove,
    makeDefault,
  };
}
