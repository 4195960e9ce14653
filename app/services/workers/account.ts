import { OtpVerifyClearAPIAction } from '@/state/actions/account';
import { APIService } from '../api/APIService';
import { rawToast, snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';

export const accountWorkers = {
  GET_PROFILE_DATA: { request: APIService.getProfileData, failsWith: 'bareError' },
  EDIT_PROFILE_DATA: { request: APIService.editProfileData },
  API_DELETE_ACCOUNT: {
    request: APIService.deleteAccountAPI,
    needsPayload: true,
    notify: rawToast,
  },

  GET_NOTIFICATION_LIST: { request: APIService.getNotificationList, failsWith: 'bareError' },
  ENABLE_NOTIFICATION: { request: APIService.enableNotification, failsWith: 'bareError' },
  DISABLE_NOTIFICATION: { request: APIService.disableNotification, failsWith: 'bareError' },

  OTP_REQUEST_METHOD: { request: APIService.otpRequestMFA, notify: snackbar },
  OTP_REQUEST_METHOD_RESEND: { request: APIService.otpRequestMFA, notify: snackbar },
  OTP_VERIFY_METHOD: {
    request: APIService.otpVerifyMFA,
    notify: snackbar,
    clearsAfterwards: OtpVerifyClearAPIAction,
  },

  SUBMIT_FEEDBACKS: { request: APIService.submitFeedbackAPI, failsWith: 'bareError' },
} satisfies Partial<Workers>;
