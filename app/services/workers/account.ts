import { OtpVerifyClearAPIAction } from '@/state/actions/account';
import { APIService } from '../api/APIService';
import { rawToast, snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';

export const accountWorkers = {
  GET_PROFILE_DATA: { ask: APIService.getProfileData, failsWith: 'a bare ERROR' },
  EDIT_PROFILE_DATA: { ask: APIService.editProfileData },
  API_DELETE_ACCOUNT: { ask: APIService.deleteAccountAPI, needsPayload: true, tell: rawToast },

  GET_NOTIFICATION_LIST: { ask: APIService.getNotificationList, failsWith: 'a bare ERROR' },
  ENABLE_NOTIFICATION: { ask: APIService.enableNotification, failsWith: 'a bare ERROR' },
  DISABLE_NOTIFICATION: { ask: APIService.disableNotification, failsWith: 'a bare ERROR' },

  OTP_REQUEST_METHOD: { ask: APIService.otpRequestMFA, tell: snackbar },
  OTP_REQUEST_METHOD_RESEND: { ask: APIService.otpRequestMFA, tell: snackbar },
  OTP_VERIFY_METHOD: {
    ask: APIService.otpVerifyMFA,
    tell: snackbar,
    clearsAfterwards: OtpVerifyClearAPIAction,
  },

  SUBMIT_FEEDBACKS: { ask: APIService.submitFeedbackAPI, failsWith: 'a bare ERROR' },
} satisfies Partial<Workers>;
