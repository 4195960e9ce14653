import { setIsLogout } from '@/foundation/storage/accessors';
import { APIService } from '../api/APIService';
import { isGuestLogin } from '../api/signIn';
import { lateSnackbar, snackbar, type Notice } from '../runner/notices';
import { serverMessage } from '../runner/rejection';
import type { Workers } from '../runner/worker';
import { storeCustomerSignIn, storeValueInDataManager } from '../session/storedSession';
import { neverTwice } from './traits';

export const EMAIL_TAKEN = 'An account already exists for this email address.';

/** The registration form shows that message under its e-mail field. */
const snackbarUnlessTaken: Notice = (rejection) => {
  if (serverMessage(rejection) !== EMAIL_TAKEN) snackbar(rejection);
};

export const signInWorkers = {
  API_LOGIN: {
    request: APIService.login,
    concurrency: (payload) => (isGuestLogin(payload) ? 'fallback' : 'replace'),
    stores: ({ data }, signIn) =>
      data?.customerNo ? storeCustomerSignIn(data, signIn ?? {}) : storeValueInDataManager(data),
    adds: ({ data }) => ({ customerNo: data?.customerNo, loginData: data }),
    failureEvent: 'login_failed',
    notify: snackbar,
  },
  API_REGISTER: {
    request: APIService.RegisterAPI,
    // It signs the new customer in, and a late guest session must not overwrite that.
    sharesLaneWith: 'API_LOGIN',
    stores: async ({ data }, { email, password }) => {
      if (data?.customerNo) await storeCustomerSignIn(data, { username: email, password });
    },
    adds: ({ data }) => ({ customerNo: data?.customerNo }),
    failureEvent: 'register_failed',
    notify: snackbarUnlessTaken,
  },
  API_CHANGE_PIN_PASSWORD: {
    request: APIService.ChangePinPasswordAPI,
    ...neverTwice,
    adds: ({ data }) => ({ changePinPasswordResult: data }),
    notify: snackbar,
  },
  API_FORGOT_PASSWORD: { request: APIService.ForgotPasswordAPI, notify: snackbar },
  API_RESET_PASSWORD: { request: APIService.ResetPasswordAPI, ...neverTwice, notify: snackbar },
  API_LOGOUT: {
    request: APIService.LogoutAPI,
    atSignOut: 'continue',
    result: ({ result }) => result.data.data?.status,
    before: [({ result }) => setIsLogout(Boolean(result))],
    notify: lateSnackbar,
  },
} satisfies Partial<Workers>;
