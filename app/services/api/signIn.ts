/*
 * Builds the calls for signing in and out, registering, changing or resetting a password, one-time
 * codes and the app update check. Login has three body forms, chosen by what the payload holds:
 * guest, external provider, or username and password. The form-based calls pick their fields by
 * name, so extra properties of a form object are not sent.
 */
import type { LoginPayload, ResetPasswordPayload } from '@/foundation/payloads/account';
import type { OneTimeCodeData, VerifyCodeRequest } from '@/foundation/records/address';
import type { StatusData } from '@/foundation/records/common';
import type {
  ChangePasswordRequest,
  ConfigData,
  ForgotPasswordData,
  ForgotPasswordRequest,
  LoginData,
  RegisterRequest,
} from '@/foundation/records/session';
import { APIPaths } from '../http/APIPaths';
import { Method } from '../http/Method';
import { whenSet } from '../http/urls';

/**
 * A missing payload counts as a guest. An empty string is still a username here, so `{ username:
 * '' }` is not a guest login.
 */
export const isGuestLogin = (payload?: LoginPayload) =>
  !payload?.authProvider && typeof payload?.username !== 'string';

/**
 * The guest test comes first, since it also covers an empty payload. After that a provider takes
 * precedence: when `authProvider` is set, any username and password in the payload are left out.
 * `isGuestCartAvailable` goes with both signed-in forms but not with the guest form.
 */
function loginBody(payload: LoginPayload = {}) {
  if (isGuestLogin(payload)) return { isGuestLogin: true };
  const { username, password, isGuestCartAvailable } = payload;
  const { firstName, lastName, email, externalId, authProvider } = payload;
  return authProvider
    ? { firstName, lastName, email, externalId, authProvider, isGuestCartAvailable }
    : { username, password, isGuestCartAvailable };
}

export const signInRequests = {
  login: (payload?: LoginPayload) => Method.dataPost<LoginData>(APIPaths.LOGIN, loginBody(payload)),

  RegisterAPI: (form: RegisterRequest) => {
    const { password, email, firstName, lastName, dob, phone, isCanadaResident } = form;
    const body = { password, email, firstName, lastName, dob, phone, isCanadaResident };
    return Method.dataPost<LoginData>(APIPaths.REGISTER, body);
  },

  ChangePinPasswordAPI: (form: ChangePasswordRequest) => {
    const { oldPassword, newPassword, confirmPassword, isPin } = form;
    const body = { oldPassword, newPassword, confirmPassword, isPin };
    return Method.dataPost<StatusData>(APIPaths.Change_Pin_Password, body);
  },

  ForgotPasswordAPI: ({ email }: ForgotPasswordRequest) =>
    Method.dataPost<ForgotPasswordData>(APIPaths.Forgot_Password, { email }),

  // The names differ on the wire: `email` is sent as `loginId` and `password` as `newPassword`.
  ResetPasswordAPI: ({ email, password, confirmPassword, token, isPin }: ResetPasswordPayload) =>
    Method.dataPost(APIPaths.RESET_PASSWORD, {
      loginId: whenSet(email),
      newPassword: password,
      confirmPassword,
      token,
      isPin,
    }),

  LogoutAPI: () => Method.dataGet<StatusData>(APIPaths.Logout_User),

  otpRequestMFA: () => Method.dataGet<OneTimeCodeData>(APIPaths.OTP_REQUEST_MFA_METHOD),

  otpVerifyMFA: ({ code }: VerifyCodeRequest) =>
    Method.dataPost(APIPaths.OTP_VERIFY_MFA_METHOD, { code }),

  CheckAppUpdateAvailableAPI: () =>
    Method.dataGet<ConfigData>(APIPaths.API_CHECK_APP_AVAILABLE_UPDATE),
};
