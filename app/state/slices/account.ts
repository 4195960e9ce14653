import type { ErrorAction, Rejection } from '../actionRecords';
import type { Result } from '../requests';
import { resultOf, empty, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const signedOut = {
  onLoad: false,
  status: noStatus,
  screentype: empty<'login' | 'Register'>(),
  result: resultOf<'API_LOGIN'>(),
  loginData: resultOf<'API_LOGIN'>(),
  customerNo: empty<string>(),
  registerResult: resultOf<'API_REGISTER'>(),
  registerStatus: noStatus,
  registerCustomerNo: empty<string>(),
  registerError: noError,
  changePinPasswordStatus: empty<Result<'API_CHANGE_PIN_PASSWORD'> | Rejection>(),
  forgotPasswordResult: resultOf<'API_FORGOT_PASSWORD'>(),
  resetPasswordResult: resultOf<'API_RESET_PASSWORD'>(),
  logoutStatus: false as boolean | null,
};

const flag = 'onLoad';
const statusOfFailures = {
  status: 'status',
  statusOn: ['FAIL', 'ERROR'],
  SUCCESS: { status: KEPT },
} as const;

export const AuthenticationReducer = tableSlice(
  signedOut,
  {
    API_LOGIN: {
      flag,
      result: 'loginData',
      shared: 'result',
      status: 'status',
      statusOn: ['FAIL', 'ERROR'],
      SUCCESS: ({ customerNo }) => ({ customerNo }),
    },
    API_REGISTER: {
      flag,
      result: 'registerResult',
      error: 'registerError',
      status: 'registerStatus',
      statusOn: ['FAIL', 'ERROR'],
      SUCCESS: ({ customerNo }) => ({ registerCustomerNo: customerNo }),
      FAIL: ({ status }) => ({ status }),
      ERROR: ({ status }) => ({ status }),
    },
    API_CHANGE_PIN_PASSWORD: {
      flag,
      result: 'changePinPasswordStatus',
      error: 'changePinPasswordStatus',
    },
    API_FORGOT_PASSWORD: {
      flag,
      result: 'forgotPasswordResult',
      ...statusOfFailures,
      CLEAR: { onLoad: KEPT },
    },
    API_RESET_PASSWORD: {
      flag,
      result: 'resetPasswordResult',
      ...statusOfFailures,
      CLEAR: { onLoad: KEPT },
    },
    API_LOGOUT: {
      flag,
      result: 'logoutStatus',
      status: 'status',
      statusOn: ['FAIL', 'ERROR'],
      LOAD: { logoutStatus: false },
      FAIL: { logoutStatus: false },
    },
  },
  {
    API_SCREEN_TYPE_LOGIN: ({ payload }) => ({ screentype: payload }),
    API_RESET_LOGIN: signedOut,
  },
);

const notDeleted = {
  onLoad: false,
  result: empty<Result<'API_DELETE_ACCOUNT'> | ErrorAction<'API_DELETE_ACCOUNT'>>(),
  resourcesData: resultOf<'API_DELETE_ACCOUNT'>(),
  status: noStatus,
  error: noError,
};

export const DeleteAccountReducer = tableSlice(
  notDeleted,
  {
    API_DELETE_ACCOUNT: {
      flag,
      result: 'resourcesData',
      shared: 'result',
      status: 'status',
      error: 'error',
      FAIL: { error: null },
      ERROR: (action) => ({ result: action }),
    },
  },
  { API_CLEAR_DELETEACCOUNT_REDUCER_DATA: notDeleted, API_CLEAR_ALL_REDUCER_DATA: notDeleted },
);

export const GetProflieDataReducer = tableSlice(
  {
    onLoad: false,
    result: resultOf<'GET_PROFILE_DATA'>(),
    AccountData: resultOf<'GET_PROFILE_DATA'>(),
  },
  { GET_PROFILE_DATA: { flag, result: 'AccountData', shared: 'result' } },
);

export const EditProfileDataReducer = tableSlice(
  { onLoad: false, result: resultOf<'EDIT_PROFILE_DATA'>(), status: noStatus },
  { EDIT_PROFILE_DATA: { flag, result: 'result', status: 'status' } },
);

export const NotificationReducer = tableSlice(
  { onLoad: false, result: resultOf<'GET_NOTIFICATION_LIST'>(), error: noError },
  {
    GET_NOTIFICATION_LIST: { flag, result: 'result', error: 'error' },
    ENABLE_NOTIFICATION: { flag, result: 'result', error: 'error' },
    DISABLE_NOTIFICATION: { flag, result: 'result', error: 'error' },
  },
);

export const MFAReducer = tableSlice(
  {
    onLoad: false,
    otpRequestData: resultOf<'OTP_REQUEST_METHOD'>(),
    otpRequestResendData: resultOf<'OTP_REQUEST_METHOD_RESEND'>(),
    otpVerifyData: resultOf<'OTP_VERIFY_METHOD'>(),
  },
  {
    OTP_REQUEST_METHOD: { flag, result: 'otpRequestData', ERROR: { otpRequestData: null } },
    OTP_REQUEST_METHOD_RESEND: {
      flag,
      result: 'otpRequestResendData',
      ERROR: { otpRequestResendData: null },
    },
    OTP_VERIFY_METHOD: { flag, result: 'otpVerifyData', ERROR: { otpVerifyData: null } },
  },
);
