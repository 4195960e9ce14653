import { clear, load } from '../actionRecords';

export const SavedPaymentListAPIAction = load('API_SAVED_PAYMENT');
export const AddPaymentCardAction = load('ADD_PAYMENT_CARD');
export const EditSavedPayMethodAPIAction = load('API_EDIT_SAVED_PAYMENTMETHOD');
export const EditSavedPayMethodDataClearAction = clear('API_EDIT_SAVED_PAYMENTMETHOD');
export const SetDefaultPayMethodAPIAction = load('API_SET_DEFAULT_PAYMENTMETHOD');
export const SetDefaultPayMethodDataClearAction = clear('API_SET_DEFAULT_PAYMENTMETHOD');
export const DeletePaymentMethodAPIAction = load('DELETE_SAVED_PAYMENT_METHOD');

export const storeCreditBalanceAction = load('STORE_CREDIT_BALANCE_METHOD');
export const redeemGiftCardAction = load('REDEEM_GIFT_CARD_METHOD');
export const redeemGiftCardClearAction = clear('REDEEM_GIFT_CARD_METHOD');
