import { setIsLogout } from '@/foundation/storage/accessors';
import { APIService } from '../api/APIService';
import { isGuestLogin } from '../api/signIn';
import type { Workers } from '../runner/worker';
import {
  storeCustomerSignIn,
  storeGuestSignIn,
  storeValueInDataManager,
} from '../session/storedSession';
import { neverTwice } from './traits';

export const signInWorkers = {
  API_LOGIN: {
    request: APIService.login,
    concurrency: (payload) => (isGuestLogin(payload) ? 'fallback' : 'replace'),
    stores: async ({ data }, signIn) => {
      if (data?.customerNo) await storeCustomerSignIn(data, signIn ?? {});
      else if (isGuestLogin(signIn)) await storeGuestSignIn(data, signIn?.formerToken);
      else await storeValueInDataManager(data);
    },
    adds: ({ data }) => ({ customerNo: data?.customerNo, loginData: data }),
    failureEvent: 'login_failed',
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
  },
  API_CHANGE_PIN_PASSWORD: {
    request: APIService.ChangePinPasswordAPI,
    ...neverTwice,
    adds: ({ data }) => ({ changePinPasswordResult: data }),
  },
  API_FORGOT_PASSWORD: { request: APIService.ForgotPasswordAPI },
  API_RESET_PASSWORD: { request: APIService.ResetPasswordAPI, ...neverTwice },
  API_LOGOUT: {
    request: APIService.LogoutAPI,
    atSignOut: 'continue',
    result: ({ result }) => result.data.data?.status,
    before: [({ result }) => setIsLogout(Boolean(result))],
  },
} satisfies Partial<Workers>;
