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

/** Tells the back end. The session on this phone is ended by `signOut`. */
export const LogoutUserAction = load('API_LOGOUT');
/** Empties the sign-in slice alone. */
export const ResetLoginAuthenticationAction = signal('API_RESET_LOGIN');
/** Empties all of the customer's data and cuts off their requests. Sent by `signOut`. */
export const UserLogoutAction = signal('USER_LOGOUT');
