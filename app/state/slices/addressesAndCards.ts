import type {
  AddressSuggestion,
  DefaultAddressData,
  FormattedAddress,
} from '@/foundation/records/address';
import type { StoreCreditData } from '@/foundation/records/wallet';
import type { ResultStatus } from '@/foundation/resultEnvelope';
import { resultOf, empty, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const error = 'error';

export const AddNewAddressReducer = tableSlice(
  {
    error: noError,
    status: '' as ResultStatus | '' | null,
    onLoad: false,
    result: resultOf<'ADD_NEW_ADDRESS' | 'EDIT_ADDRESS'>(),
    onLoadAddressList: false,
    addressListResult: resultOf<'API_ADDRESS'>(),
    onLoadAddressRemove: false,
    removeAddressResult: resultOf<'DELETE_ADDRESS'>(),
    onLoadSavedPaymentList: false,
    savedPaymentListResult: resultOf<'API_SAVED_PAYMENT'>(),
    onLoadAddSavedPayment: false,
    addSavedPaymentResult: resultOf<'ADD_PAYMENT_CARD'>(),
  },
  {
    API_ADDRESS: { flag: 'onLoadAddressList', result: 'addressListResult', error },
    ADD_NEW_ADDRESS: { flag: 'onLoad', result: 'result', error },
    EDIT_ADDRESS: { flag: 'onLoad', result: 'result', status: 'status', error },
    DELETE_ADDRESS: {
      flag: 'onLoadAddressRemove',
      result: 'removeAddressResult',
      status: 'status',
      error,
    },
    API_SAVED_PAYMENT: { flag: 'onLoadSavedPaymentList', result: 'savedPaymentListResult', error },
    ADD_PAYMENT_CARD: { flag: 'onLoadAddSavedPayment', result: 'addSavedPaymentResult', error },
  },
);

export const AddressValidationReducer = tableSlice(
  {
    onLoad: false,
    onLoadAddressValidation: false,
    result: empty<unknown>(),
    addressValidation: empty<AddressSuggestion[]>(),
    addressValidationFormat: empty<FormattedAddress>(),
    defaultAddresses: empty<DefaultAddressData['address']>(),
  },
  {
    API_ADDRESS_VALIDATION: {
      flag: 'onLoadAddressValidation',
      result: 'result',
      SUCCESS: ({ result }) => ({ addressValidation: result?.result?.suggestions }),
    },
    API_ADDRESS_VALIDATION_FORMAT: {
      flag: 'onLoadAddressValidation',
      result: 'result',
      SUCCESS: ({ result }) => ({ addressValidationFormat: result?.result?.address }),
    },
    API_SET_DEFAULT_ADDRESS: {
      flag: 'onLoad',
      result: 'result',
      SUCCESS: ({ result }) => ({ defaultAddresses: result?.address }),
      CLEAR: { defaultAddresses: null },
    },
  },
);

export const PaymentMethodReducer = tableSlice(
  {
    onLoad: false,
    result: resultOf<'DELETE_SAVED_PAYMENT_METHOD'>(),
    deleteSuccessData: resultOf<'DELETE_SAVED_PAYMENT_METHOD'>(),
    status: noStatus,
    error: noError,
  },
  {
    DELETE_SAVED_PAYMENT_METHOD: {
      flag: 'onLoad',
      result: 'deleteSuccessData',
      shared: 'result',
      status: 'status',
      error,
      LOAD: { deleteSuccessData: null },
      FAIL: { deleteSuccessData: null, error: null },
      ERROR: { deleteSuccessData: null },
    },
  },
);

const credit = {
  result: 'result',
  error,
  statusOn: ['FAIL', 'ERROR'],
  FAIL: { result: KEPT, error: null },
} as const;

export const GiftCardReducer = tableSlice(
  {
    onLoad: false,
    onLoadRedeem: false,
    result: resultOf<'REDEEM_GIFT_CARD_METHOD' | 'STORE_CREDIT_BALANCE_METHOD'>(),
    error: noError,
    status: noStatus,
    storeCreditBalance: '$0' as StoreCreditData | null,
    storeCreditBalanceStatus: noStatus,
    onLoadSaveGiftMessage: false,
    resultSaveGiftMessage: resultOf<'SAVE_GIFT_MESSAGE'>(),
    errorSaveGiftMessage: noError,
    statusSaveGiftMessage: noStatus,
  },
  {
    REDEEM_GIFT_CARD_METHOD: {
      ...credit,
      flag: 'onLoadRedeem',
      status: 'status',
      CLEAR: { result: KEPT, status: null },
    },
    STORE_CREDIT_BALANCE_METHOD: {
      ...credit,
      flag: 'onLoad',
      status: 'storeCreditBalanceStatus',
      SUCCESS: ({ result: envelope }) => ({ storeCreditBalance: envelope?.result?.data?.data }),
    },
    SAVE_GIFT_MESSAGE: {
      flag: 'onLoadSaveGiftMessage',
      result: 'resultSaveGiftMessage',
      error: 'errorSaveGiftMessage',
      status: 'statusSaveGiftMessage',
      statusOn: ['FAIL', 'ERROR'],
      FAIL: { resultSaveGiftMessage: KEPT, errorSaveGiftMessage: null },
      CLEAR: { statusSaveGiftMessage: null },
    },
  },
);
