import { setIsLogout } from '@/foundation/storage/accessors';
import { APIService } from '../api/APIService';
import { isGuestLogin } from '../api/signIn';
import { lateSnackbar, snackbar, type Notice } from '../runner/notices';
import { serverMessage } from '../runner/rejection';
import type { Workers } from '../runner/worker';
import { storeCustomerSignIn, storeValueInDataManager } from '../session/storedSession';

export const ADDRESS_TAKEN = 'An account already exists for this email address.';

/** The registration form shows that one under its e-mail field. */
const snackbarUnlessTaken: Notice = (rejection) => {
  if (serverMessage(rejection) !== ADDRESS_TAKEN) snackbar(rejection);
};

export const signInWorkers = {
  API_LOGIN: {
    ask: APIService.login,
    meets: (payload) => (isGuestLogin(payload) ? 'stands in' : 'replaces'),
    stores: ({ data }, signIn) =>
      data?.customerNo ? storeCustomerSignIn(data, signIn ?? {}) : storeValueInDataManager(data),
    adds: ({ data }) => ({ customerNo: data?.customerNo, loginData: data }),
    failureEvent: 'login_failed',
    tell: snackbar,
  },
  API_REGISTER: {
    ask: APIService.RegisterAPI,
    // It signs the new customer in, and a late guest session must not overwrite that.
    sharesLaneWith: 'API_LOGIN',
    stores: async ({ data }, { email, password }) => {
      if (data?.customerNo) await storeCustomerSignIn(data, { username: email, password });
    },
    adds: ({ data }) => ({ customerNo: data?.customerNo }),
    failureEvent: 'register_failed',
    tell: snackbarUnlessTaken,
  },
  API_CHANGE_PIN_PASSWORD: {
    ask: APIService.ChangePinPasswordAPI,
    adds: ({ data }) => ({ changePinPasswordResult: data }),
    tell: snackbar,
  },
  API_FORGOT_PASSWORD: { ask: APIService.ForgotPasswordAPI, tell: snackbar },
  API_RESET_PASSWORD: { ask: APIService.ResetPasswordAPI, tell: snackbar },
  API_LOGOUT: {
    ask: APIService.LogoutAPI,
    atSignOut: 'goes on',
    result: ({ result }) => result.data.data?.status,
    before: [({ result }) => setIsLogout(Boolean(result))],
    tell: lateSnackbar,
  },
} satisfies Partial<Workers>;
