import { showToastmessage } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import { refusalOf } from '@/foundation/refusal';
import { setFirstName } from '@/foundation/storage/accessors';
import { OtpVerifyClearAPIAction } from '@/state/actions/account';
import { APIService } from '../api/APIService';
import { rawToast, snackbar } from '../runner/notices';
import type { Workers } from '../runner/worker';
import { neverTwice } from './traits';

function toastRefusal({ result }: { result: ApiResponse }) {
  const refusal = refusalOf(result);
  if (refusal) showToastmessage('error', refusal);
}

/** Here rather than on the screen, which may have been left before the response. */
const reportsRefusal = { after: [toastRefusal] } as const;

export const accountWorkers = {
  GET_PROFILE_DATA: {
    request: APIService.getProfileData,
    failsWith: 'bareError',
    ...reportsRefusal,
  },
  EDIT_PROFILE_DATA: {
    request: APIService.editProfileData,
    stores: async (result, { firstName }) => {
      if (firstName && !refusalOf(result)) await setFirstName(firstName).catch(() => {});
    },
    ...reportsRefusal,
  },
  API_DELETE_ACCOUNT: {
    request: APIService.deleteAccountAPI,
    ...neverTwice,
    // The deletion ends the session, so another request's 401 may sign out before its response.
    atSignOut: 'continue',
    needsPayload: true,
    notify: rawToast,
  },

  GET_NOTIFICATION_LIST: {
    request: APIService.getNotificationList,
    failsWith: 'bareError',
    ...reportsRefusal,
  },
  ENABLE_NOTIFICATION: {
    request: APIService.enableNotification,
    failsWith: 'bareError',
    ...reportsRefusal,
  },
  DISABLE_NOTIFICATION: {
    request: APIService.disableNotification,
    failsWith: 'bareError',
    ...reportsRefusal,
  },

  OTP_REQUEST_METHOD: { request: APIService.otpRequestMFA, notify: snackbar },
  OTP_REQUEST_METHOD_RESEND: { request: APIService.otpRequestMFA, notify: snackbar },
  OTP_VERIFY_METHOD: {
    ...neverTwice,
    request: APIService.otpVerifyMFA,
    notify: snackbar,
    clearsAfterwards: OtpVerifyClearAPIAction,
  },

  SUBMIT_FEEDBACKS: { request: APIService.submitFeedbackAPI, failsWith: 'bareError' },
} satisfies Partial<Workers>;
