/*
 * Handles signing in and out, registration, token refresh, password changes and resets, and the
 * app's configuration. Login and registration find or create a customer and pass it to signIn,
 * which brings a guest's cart along and starts the session. Changing and resetting a password
 * share setNewSecret and afterwards end sessions. A reset takes two requests: forgotPassword puts
 * a token on the customer and mails it, and resetPassword finds the customer by that token.
 */
import { randomUUID } from 'node:crypto';
import type { StatusData } from '@/foundation/records/common';
import type {
  ChangePasswordRequest,
  ConfigData,
  ForgotPasswordData,
  ForgotPasswordRequest,
  GuestLoginRequest,
  LoginData,
  PasswordLoginRequest,
  RefreshData,
  RegisterRequest,
  ResetPasswordRequest,
  SocialLoginRequest,
} from '@/foundation/records/session';
import { refuse } from '../core/refusal.ts';
import { fieldsOf } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { takeOverCart } from '../model/carts.ts';
import {
  addCustomer,
  checkNewSecret,
  findCustomer,
  isCustomer,
  isPin,
  type Customer,
} from '../model/customers.ts';
import {
  endSession,
  findSession,
  type Session,
  loginData,
  sessionsOf,
  startSession,
} from '../model/sessions.ts';
import type { ShopState } from '../model/state.ts';

const AUTH_PROVIDERS = ['Google', 'Facebook', 'Apple'];

function customerByPassword(shop: ShopState, body: unknown) {
  const fields = fieldsOf<PasswordLoginRequest>(body);
  const customer = findCustomer(shop, fields.text('username'));
  // An unknown username and a wrong password end in the same refusal. A customer without a
  // password cannot match either, since undefined equals no text.
  return customer?.password === fields.text('password')
    ? customer
    : refuse('The email, phone number or password you entered is incorrect.');
}

/** Apple tells the e-mail address only the first time, so the provider's id is looked up first. */
function customerByProvider(shop: ShopState, body: unknown) {
  const fields = fieldsOf<SocialLoginRequest>(body);
  const provider = fields.text('authProvider');
  if (!AUTH_PROVIDERS.includes(provider)) refuse(`Signing in with ${provider} is not offered.`);

  const id = fields.optionalText('externalId');
  // The provider's name keeps equal ids of different providers apart, as in "Apple:a1". Without an
  // id this stays empty, and the lookup finds nobody, because empty ids are not stored below.
  const externalId = id && `${provider}:${id}`;
  const known = shop.customers.find((customer) => customer.externalIds.includes(externalId));
  if (known) return known;

  const email = fields.optionalText('email');
  const customer =
    shop.customers.find((each) => each.email === email.toLowerCase()) ??
    addCustomer(shop, {
      firstName: fields.optionalText('firstName'),
      lastName: fields.optionalText('lastName'),
      email,
      phone: '',
      isCanadaResident: false,
    });
  // Lets the next sign-in succeed by id alone, when the address may be empty.
  if (externalId) customer.externalIds.push(externalId);
  return customer;
}

function registerCustomer(shop: ShopState, body: unknown) {
  const fields = fieldsOf<RegisterRequest>(body);
  const password = fields.text('password');
  const phone = fields.optionalText('phone');
  // Registration sends no isPin flag, so the secret's own form decides which rules apply. Both
  // checks come before addCustomer, so a refusal leaves no half-made account.
  checkNewSecret(password, isPin(password));
  // The phone number is optional: an empty text passes, as does 5125550134, but 512-555 does not.
  if (!/^\d{0,10}$/.test(phone)) refuse('Please enter a valid phone number.');
  return addCustomer(shop, {
    firstName: fields.text('firstName'),
    lastName: fields.text('lastName'),
    email: fields.text('email'),
    phone,
    password,
    isCanadaResident: fields.optionalFlag('isCanadaResident'),
  });
}

/** What a guest had put into the cart comes along. */
function signIn(shop: ShopState, customer: Customer, before?: Session) {
  // Only a guest's cart is moved; if the earlier session belonged to a customer, that cart stays
  // where it is.
  if (before && !isCustomer(before.shopper)) takeOverCart(customer.cart, before.shopper.cart);
  return loginData(shop, startSession(shop, customer));
}

/** Returns what the shopper calls the new secret. */
function setNewSecret(customer: Customer, body: unknown) {
  const fields = fieldsOf<ChangePasswordRequest | ResetPasswordRequest>(body);
  const secret = fields.text('newPassword');
  // An explicit flag wins. Without it the digits decide: 1357 counts as a PIN, Garnet123 as a
  // password.
  const asPin = fields.has('isPin') ? fields.flag('isPin') : /^\d+$/.test(secret);
  if (secret !== fields.text('confirmPassword')) refuse('The two entries do not match.');
  checkNewSecret(secret, asPin);
  customer.password = secret;
  // Reached only after the checks above, so a refused attempt leaves the mailed link usable. Once
  // a secret is set, by reset or by ordinary change, the link is spent.
  customer.resetToken = undefined;
  return asPin ? 'PIN' : 'password';
}

export const sessionRoutes: Routes = (shop, on) => {
  // For routes that must still work when the token has run out, above all the refresh itself.
  // Routes registered without it, such as changePassword, answer 401 then.
  const evenIfExpired = { withExpiredToken: true } as const;

  on.anyone('POST /api/v1/auth/login', ({ body, headers }): RouteResponse<LoginData> => {
    const fields = fieldsOf<GuestLoginRequest & SocialLoginRequest>(body);
    // Decided before any credentials are read, as a guest sends none.
    if (fields.optionalFlag('isGuestLogin')) return { data: loginData(shop, startSession(shop)) };

    const identify = fields.has('authProvider') ? customerByProvider : customerByPassword;
    const customer = identify(shop, body);
    return {
      data: signIn(shop, customer, findSession(shop, headers.authtoken)),
      message: 'You have signed in successfully.',
    };
  });

  on.shopper(
    'POST /api/v1/auth/register',
    ({ body, session }): RouteResponse<LoginData> => {
      const customer = registerCustomer(shop, body);
      return { data: signIn(shop, customer, session), message: 'Welcome to Marvix!' };
    },
    evenIfExpired,
  );

  on.shopper(
    'POST /api/v1/auth/refreshToken',
    ({ session }): RouteResponse<RefreshData> => {
      // Builds the data from the session at hand instead of starting another, so cart and shopper
      // stay the same.
      const { authToken, cookie, userId, customerNo } = loginData(shop, session);
      return { data: { authToken, cookie, userId, customerNo } };
    },
    evenIfExpired,
  );

  on.customer(
    'GET /api/v1/auth/logout',
    ({ session }): RouteResponse<StatusData> => {
      endSession(session);
      return { data: { status: true } };
    },
    evenIfExpired,
  );

  on.customer(
    'POST /api/v1/auth/changePassword',
    ({ body, customer, session }): RouteResponse<StatusData> => {
      if (fieldsOf<ChangePasswordRequest>(body).text('oldPassword') !== customer.password) {
        refuse('Your current password or PIN is incorrect.');
      }
      const secretName = setNewSecret(customer, body);
      // The asking device signs out by itself, and needs its session for that.
      sessionsOf(shop, customer)
        .filter((other) => other !== session)
        .forEach(endSession);
      return { data: { status: true }, message: `Your ${secretName} has been changed.` };
    },
  );

  on.shopper(
    'POST /api/v1/auth/forgotPassword',
    ({ body }): RouteResponse<ForgotPasswordData> => {
      const customer =
        findCustomer(shop, fieldsOf<ForgotPasswordRequest>(body).text('email')) ??
        refuse('We could not find an account for this email address.');
      const { email, password = '' } = customer;
      // Replaces any earlier token, so only the link in the latest mail works.
      customer.resetToken = randomUUID();
      // The values must be text for URLSearchParams, so isPin travels as "true" or "false". A
      // customer without a password is judged by an empty text.
      const query = { Token: customer.resetToken, email, isPin: `${isPin(password)}` };
      const link = `${shop.settings.url}/setpassword?${new URLSearchParams(query)}`;
      shop.sendMail({ to: email, subject: 'Reset your password or PIN', link });
      return { data: { email } };
    },
    evenIfExpired,
  );

  on.shopper('POST /api/v1/auth/resetPassword', ({ body }): RouteResponse<StatusData> => {
    const fields = fieldsOf<ResetPasswordRequest>(body);
    const token = fields.text('token');
    const loginId = fields.optionalText('loginId');
    const customer = shop.customers.find(({ resetToken }) => resetToken === token);
    // The login id may be left out, but if it is sent it must lead to the same customer as the
    // token.
    if (!customer || (loginId && findCustomer(shop, loginId) !== customer)) {
      refuse('This link is no longer valid. Please ask for a new one.');
    }
    const secretName = setNewSecret(customer, body);
    // Unlike a password change, a reset spares no session, so every device has to sign in again.
    sessionsOf(shop, customer).forEach(endSession);
    return { data: { status: true }, message: `Your ${secretName} has been reset.` };
  });

  on.anyone('GET /api/v1/config', (): RouteResponse<ConfigData> => ({
    data: {
      underMaintanance: shop.underMaintenance,
      pubnubSubscribeKey: shop.settings.subscribeKey,
      versionConfig: { apk: shop.storeVersion, ipa: shop.storeVersion },
    },
  }));

  // Takes the app's logs without an API key and drops them.
  on.anyone('POST /api/v1/config/mobile/logs', () => ({ data: {} }), { withoutApiKey: true });
};
