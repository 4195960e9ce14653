import type { ApiResponse } from './common';

export interface GuestLoginRequest {
  isGuestLogin: true;
}

export interface PasswordLoginRequest {
  /** An e-mail address or ten digits. */
  username: string;
  /** A password or a four-digit PIN. */
  password: string;
  isGuestCartAvailable?: true;
}

export type AuthProviderName = 'Google' | 'Facebook' | 'Apple';

export interface SocialLoginRequest {
  firstName: string;
  lastName: string;
  email: string;
  externalId: string | null;
  authProvider: AuthProviderName;
  isGuestCartAvailable: boolean;
}

export type LoginRequest = GuestLoginRequest | PasswordLoginRequest | SocialLoginRequest;

export interface RefreshData {
  authToken: string;
  cookie: string;
  userId: string;
  /** Only customers have one: its presence is what "signed in" means. */
  customerNo?: string;
}

export interface LoginData extends RefreshData {
  webcookie: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  phoneHome?: string;
  phoneBusiness?: string;
  isPinLogin?: boolean;
  isCanadaResident?: boolean;
  tokenExpiryTime?: number;
  tokenInitTime?: number;
}

export interface RegisterRequest {
  password: string;
  email: string;
  firstName: string;
  lastName: string;
  dob: string;
  phone: string;
  isCanadaResident: boolean;
}

export interface ChangePasswordRequest {
  oldPassword: string;
  newPassword: string;
  confirmPassword: string;
  isPin: boolean;
}

export interface ForgotPasswordRequest {
  email: string;
}

export interface ForgotPasswordData {
  /** The address the mail went to. */
  email: string;
}

export interface ResetPasswordRequest {
  /** The e-mail address. */
  loginId?: string;
  newPassword: string;
  confirmPassword: string;
  token: string;
  isPin?: boolean;
}

export interface StoreVersion {
  currentVersion: string;
  mustUpdate: boolean;
}

export interface ConfigData {
  underMaintanance: boolean;
  /** Empty or absent: the configured key holds. */
  pubnubSubscribeKey?: string;
  /** `apk` is Android, `ipa` is iOS. */
  versionConfig: { apk: StoreVersion; ipa: StoreVersion };
}

export type UpdateMaintenanceConfig = ApiResponse<ConfigData>;
