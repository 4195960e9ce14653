import type {
  AddressSuggestion,
  DefaultAddressData,
  FormattedAddress,
} from '@/foundation/records/address';
import type { StoreCreditData } from '@/foundation/records/wallet';
import type { ResultStatus } from '@/foundation/resultEnvelope';
import { answerOf, empty, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const error = 'error';

export const AddNewAddressReducer = tableSlice(
  {
    error: noError,
    status: '' as ResultStatus | '' | null,
    onLoad: false,
    result: answerOf<'ADD_NEW_ADDRESS' | 'EDIT_ADDRESS'>(),
    onLoadAddressList: false,
    addressListResult: answerOf<'API_ADDRESS'>(),
    onLoadAddressRemove: false,
    removeAddressResult: answerOf<'DELETE_ADDRESS'>(),
    onLoadSavedPaymentList: false,
    savedPaymentListResult: answerOf<'API_SAVED_PAYMENT'>(),
    onLoadAddSavedPayment: false,
    addSavedPaymentResult: answerOf<'ADD_PAYMENT_CARD'>(),
  },
  {
    API_ADDRESS: { flag: 'onLoadAddressList', answer: 'addressListResult', error },
    ADD_NEW_ADDRESS: { flag: 'onLoad', answer: 'result', error },
    EDIT_ADDRESS: { flag: 'onLoad', answer: 'result', status: 'status', error },
    DELETE_ADDRESS: {
      flag: 'onLoadAddressRemove',
      answer: 'removeAddressResult',
      status: 'status',
      error,
    },
    API_SAVED_PAYMENT: { flag: 'onLoadSavedPaymentList', answer: 'savedPaymentListResult', error },
    ADD_PAYMENT_CARD: { flag: 'onLoadAddSavedPayment', answer: 'addSavedPaymentResult', error },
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
      answer: 'result',
      SUCCESS: ({ result }) => ({ addressValidation: result?.result?.suggestions }),
    },
    API_ADDRESS_VALIDATION_FORMAT: {
      flag: 'onLoadAddressValidation',
      answer: 'result',
      SUCCESS: ({ result }) => ({ addressValidationFormat: result?.result?.address }),
    },
    API_SET_DEFAULT_ADDRESS: {
      flag: 'onLoad',
      answer: 'result',
      SUCCESS: ({ result }) => ({ defaultAddresses: result?.address }),
      CLEAR: { defaultAddresses: null },
    },
  },
);

export const PaymentMethodReducer = tableSlice(
  {
    onLoad: false,
    result: answerOf<'DELETE_SAVED_PAYMENT_METHOD'>(),
    deleteSuccessData: answerOf<'DELETE_SAVED_PAYMENT_METHOD'>(),
    status: noStatus,
    error: noError,
  },
  {
    DELETE_SAVED_PAYMENT_METHOD: {
      flag: 'onLoad',
      answer: 'deleteSuccessData',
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
  flag: 'onLoad',
  answer: 'result',
  error,
  statusOn: ['FAIL', 'ERROR'],
  FAIL: { result: KEPT, error: null },
} as const;

export const GiftCardReducer = tableSlice(
  {
    onLoad: false,
    result: answerOf<'REDEEM_GIFT_CARD_METHOD' | 'STORE_CREDIT_BALANCE_METHOD'>(),
    error: noError,
    status: noStatus,
    storeCreditBalance: '$0' as StoreCreditData | null,
    storeCreditBalanceStatus: noStatus,
    onLoadSaveGiftMessage: false,
    resultSaveGiftMessage: answerOf<'SAVE_GIFT_MESSAGE'>(),
    errorSaveGiftMessage: noError,
    statusSaveGiftMessage: noStatus,
  },
  {
    REDEEM_GIFT_CARD_METHOD: { ...credit, status: 'status', CLEAR: { result: KEPT, status: null } },
    STORE_CREDIT_BALANCE_METHOD: {
      ...credit,
      status: 'storeCreditBalanceStatus',
      SUCCESS: ({ result: envelope }) => ({ storeCreditBalance: envelope?.result?.data?.data }),
    },
    SAVE_GIFT_MESSAGE: {
      flag: 'onLoadSaveGiftMessage',
      answer: 'resultSaveGiftMessage',
      error: 'errorSaveGiftMessage',
      status: 'statusSaveGiftMessage',
      statusOn: ['FAIL', 'ERROR'],
      FAIL: { resultSaveGiftMessage: KEPT, errorSaveGiftMessage: null },
      CLEAR: { statusSaveGiftMessage: null },
    },
  },
);
