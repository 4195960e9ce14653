import { clear, load, signal } from '../actionRecords';

export const GetProfileDataAction = load('GET_PROFILE_DATA');
export const EditProfileDataAction = load('EDIT_PROFILE_DATA');

export const GetNotificationListAction = load('GET_NOTIFICATION_LIST');
export const EnableNotificationAction = load('ENABLE_NOTIFICATION');
export const DisableNotificationAction = load('DISABLE_NOTIFICATION');

export const DeleteAccountAPIAction = load('API_DELETE_ACCOUNT');
export const ClearReducerAccountDataAction = signal('API_CLEAR_DELETEACCOUNT_REDUCER_DATA');
/** Despite its name, it empties the deletion slice alone. */
export const ClearReducerDataAction = signal('API_CLEAR_ALL_REDUCER_DATA');

export const OtpRequestAPIAction = load('OTP_REQUEST_METHOD');
export const OtpRequestClearAPIAction = clear('OTP_REQUEST_METHOD');
export const OtpRequestResendAPIAction = load('OTP_REQUEST_METHOD_RESEND');
export const OtpRequestResendClearAPIAction = clear('OTP_REQUEST_METHOD_RESEND');
export const OtpVerifyAPIAction = load('OTP_VERIFY_METHOD');
export const OtpVerifyClearAPIAction = clear('OTP_VERIFY_METHOD');
