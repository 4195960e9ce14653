import type { ErrorAction, Rejection } from '../actionRecords';
import type { Result } from '../requests';
import { answerOf, empty, KEPT, noError, noStatus, tableSlice } from '../tableSlice';

const signedOut = {
  onLoad: false,
  status: noStatus,
  screentype: empty<'login' | 'Register'>(),
  result: answerOf<'API_LOGIN'>(),
  loginData: answerOf<'API_LOGIN'>(),
  customerNo: empty<string>(),
  registerResult: answerOf<'API_REGISTER'>(),
  registerStatus: noStatus,
  registerCustomerNo: empty<string>(),
  registerError: noError,
  changePinPasswordStatus: empty<Result<'API_CHANGE_PIN_PASSWORD'> | Rejection>(),
  forgotPasswordResult: answerOf<'API_FORGOT_PASSWORD'>(),
  resetPasswordResult: answerOf<'API_RESET_PASSWORD'>(),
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
      answer: 'loginData',
      shared: 'result',
      status: 'status',
      statusOn: ['FAIL', 'ERROR'],
      SUCCESS: ({ customerNo }) => ({ customerNo }),
    },
    API_REGISTER: {
      flag,
      answer: 'registerResult',
      error: 'registerError',
      status: 'registerStatus',
      statusOn: ['FAIL', 'ERROR'],
      SUCCESS: ({ customerNo }) => ({ registerCustomerNo: customerNo }),
      FAIL: ({ status }) => ({ status }),
      ERROR: ({ status }) => ({ status }),
    },
    API_CHANGE_PIN_PASSWORD: {
      flag,
      answer: 'changePinPasswordStatus',
      error: 'changePinPasswordStatus',
    },
    API_FORGOT_PASSWORD: {
      flag,
      answer: 'forgotPasswordResult',
      ...statusOfFailures,
      CLEAR: { onLoad: KEPT },
    },
    API_RESET_PASSWORD: {
      flag,
      answer: 'resetPasswordResult',
      ...statusOfFailures,
      CLEAR: { onLoad: KEPT },
    },
    API_LOGOUT: {
      flag,
      answer: 'logoutStatus',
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
  resourcesData: answerOf<'API_DELETE_ACCOUNT'>(),
  status: noStatus,
  error: noError,
};

export const DeleteAccountReducer = tableSlice(
  notDeleted,
  {
    API_DELETE_ACCOUNT: {
      flag,
      answer: 'resourcesData',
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
    result: answerOf<'GET_PROFILE_DATA'>(),
    AccountData: answerOf<'GET_PROFILE_DATA'>(),
  },
  { GET_PROFILE_DATA: { flag, answer: 'AccountData', shared: 'result' } },
);

export const EditProfileDataReducer = tableSlice(
  { onLoad: false, result: answerOf<'EDIT_PROFILE_DATA'>(), status: noStatus },
  { EDIT_PROFILE_DATA: { flag, answer: 'result', status: 'status' } },
);

export const NotificationReducer = tableSlice(
  { onLoad: false, result: answerOf<'GET_NOTIFICATION_LIST'>(), error: noError },
  {
    GET_NOTIFICATION_LIST: { flag, answer: 'result', error: 'error' },
    ENABLE_NOTIFICATION: { flag, answer: 'result', error: 'error' },
    DISABLE_NOTIFICATION: { flag, answer: 'result', error: 'error' },
  },
);

export const MFAReducer = tableSlice(
  {
    onLoad: false,
    otpRequestData: answerOf<'OTP_REQUEST_METHOD'>(),
    otpRequestResendData: answerOf<'OTP_REQUEST_METHOD_RESEND'>(),
    otpVerifyData: answerOf<'OTP_VERIFY_METHOD'>(),
  },
  {
    OTP_REQUEST_METHOD: { flag, answer: 'otpRequestData', ERROR: { otpRequestData: null } },
    OTP_REQUEST_METHOD_RESEND: {
      flag,
      answer: 'otpRequestResendData',
      ERROR: { otpRequestResendData: null },
    },
    OTP_VERIFY_METHOD: { flag, answer: 'otpVerifyData', ERROR: { otpVerifyData: null } },
  },
);
