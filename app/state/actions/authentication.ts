import { load, marker, reset, signal } from '../actionRecords';

/** Without a payload, or with an empty one, it signs a guest in. */
export const AuthenticationAction = load('API_LOGIN');
export const RegisterAuthenticationAction = load('API_REGISTER');
export const ScreenTypeAction = marker<'login' | 'Register'>('API_SCREEN_TYPE_LOGIN');

export const ChangePinPasswordAction = load('API_CHANGE_PIN_PASSWORD');
export const ForgotPasswordAction = load('API_FORGOT_PASSWORD');
export const ResetForgotPasswordAction = reset('API_FORGOT_PASSWORD');
export const ResetPasswordAction = load('API_RESET_PASSWORD');
export const ResetPasswordResetAction = reset('API_RESET_PASSWORD');

/** Only notifies the back end. `signOut` ends the session on the device. */
export const LogoutUserAction = load('API_LOGOUT');
/** Empties the sign-in slice alone. */
export const ResetLoginAuthenticationAction = signal('API_RESET_LOGIN');
/** Clears the customer's data and drops their open requests. Dispatched by `signOut`. */
export const UserLogoutAction = signal('USER_LOGOUT');
