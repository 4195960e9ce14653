/*
 * Lets a signed-in customer read and change the profile and the notification switches, and delete
 * the account. The handlers work directly on the customer object that the shop holds: profileOf
 * and notificationsOf translate it into responses, while updateProfile and switchNotifications
 * check the request body before they write. The code relies on refuse not returning, since what
 * follows a refusal takes the input to be valid.
 */
import type {
  DeleteAccountRequest,
  NotificationGroup,
  NotificationSwitchRequest,
  ProfileChoice,
  ProfileData,
  ProfileUpdateRequest,
} from '@/foundation/records/profile';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, readId, readList } from '../http/fields.ts';
import type { Routes } from '../http/router.ts';
import { findCustomer, type Customer } from '../model/customers.ts';
import { NOTIFICATIONS, PROVIDERS, SHIPPING_METHODS } from '../model/preferences.ts';
import { endSession, sessionsOf } from '../model/sessions.ts';

const NAME_LOCKED = 'Please contact Customer Service to change your name.';

/** For these calls the client shows the server's text with any status but 400. */
const refuseChange = (message: string) => refuse(message, 422);

/**
 * The choices on offer travel with the saved ones. The lock message is an empty string unless the
 * name is locked.
 */
const profileOf = ({ preferences, ...customer }: Customer): ProfileData => ({
  getProfileInformation: {
    firstName: customer.firstName,
    lastName: customer.lastName,
    phoneNumber: customer.phone,
    email: customer.email,
    birthday: preferences.birthday,
    receivingOffersBy: preferences.offersBy,
    provider: preferences.provider,
    shipping: preferences.shipping,
    isFirstNameEditable: !customer.isNameLocked,
    isFirstNameEditableMessage: customer.isNameLocked ? NAME_LOCKED : '',
  },
  providerList: PROVIDERS,
  shippingList: SHIPPING_METHODS,
});

/**
 * Text that can't be parsed gives NaN, and NaN < now is false, so toISOString, which throws on an
 * invalid date, isn't reached.
 */
function isPastDay(text: string, now: number) {
  const time = Date.parse(`${text}T00:00:00Z`);
  // A parser may roll 2001-02-29 over to 1 March. Written back, that reads 2001-03-01, which
  // differs from the input and is refused. The comparison also insists on the form YYYY-MM-DD.
  return time < now && new Date(time).toISOString().slice(0, 10) === text;
}

/** Reads every field before it changes any, so that a refused update changes nothing. */
function updateProfile(customer: Customer, body: unknown, now: number) {
  type Name = keyof ProfileUpdateRequest;
  const fields = fieldsOf<ProfileUpdateRequest>(body);
  const { preferences } = customer;

  function name(field: 'firstName' | 'lastName') {
    // The lock matters only when a name is sent, so a customer with a locked name can still change
    // everything else.
    if (!fields.has(field)) return customer[field];
    if (customer.isNameLocked) refuseChange(NAME_LOCKED);
    return fields.optionalText(field).trim() || refuseChange('Please enter your full name.');
  }

  // An absent field keeps the saved choice. One that is present must strictly equal an offered id,
  // so even an empty string is refused unless it is on the list.
  function choice(field: Name, choices: ProfileChoice[], saved: string) {
    if (!fields.has(field)) return saved;
    const chosen = choices.find(({ id }) => id === fields.raw(field));
    return chosen?.id ?? refuseChange('This choice is no longer offered.');
  }

  // Presence is tested apart from the value; otherwise an explicit false could not be told from a
  // field left out.
  const flag = (field: Name, saved: boolean) => (fields.has(field) ? fields.flag(field) : saved);

  // An empty birthday counts as not sent: it skips the check and the saved date stays.
  const birthday = fields.optionalText('birthday');
  if (birthday && !isPastDay(birthday, now)) refuseChange('Please enter a valid date of birth.');

  // The whole object literal is evaluated before Object.assign copies anything, so a refusal from
  // name or choice leaves the customer as it was. Spreading the old preferences keeps entries this
  // update doesn't handle, such as the muted list.
  Object.assign(customer, {
    firstName: name('firstName'),
    lastName: name('lastName'),
    preferences: {
      ...preferences,
      birthday: birthday || preferences.birthday,
      provider: choice('provider', PROVIDERS, preferences.provider),
      shipping: choice('preferredShipping', SHIPPING_METHODS, preferences.shipping),
      offersBy: {
        email: flag('byEmail', preferences.offersBy.email),
        mail: flag('byMail', preferences.offersBy.mail),
        sms: flag('bySms', preferences.offersBy.sms),
      },
    },
  } satisfies Partial<Customer>);
}

/**
 * Only muted ids are stored, so a kind that was never switched off counts as enabled.
 */
const notificationsOf = ({ preferences }: Customer): NotificationGroup[] =>
  NOTIFICATIONS.map(({ type, kinds }) => ({
    type,
    notification: kinds.map((kind) => ({
      ...kind,
      isEnabled: !preferences.muted.includes(kind.id),
    })),
  }));

function switchNotifications(customer: Customer, body: unknown, on: boolean) {
  const ids = readList(fieldsOf<NotificationSwitchRequest>(body).raw('notificationId')).map(readId);
  const known = NOTIFICATIONS.flatMap(({ kinds }) => kinds.map(({ id }) => id));
  // One unknown id refuses the whole request before the muted list is touched.
  if (!ids.every((id) => known.includes(id))) refuseChange('There is no such notification.');

  // The named ids are taken out in both directions. To switch off they are then appended, so
  // muting "outbid" when it is already muted leaves one entry, not two.
  const others = customer.preferences.muted.filter((id) => !ids.includes(id));
  customer.preferences.muted = on ? others : [...others, ...ids];
  return { data: notificationsOf(customer) };
}

export const accountRoutes: Routes = (shop, on) => {
  on.customer('GET /api/v1/profile/get', ({ customer }) => ({ data: profileOf(customer) }));

  on.customer('PUT /api/v1/profile/update', ({ body, customer }) => {
    updateProfile(customer, body, shop.clock.now());
    return { data: {}, message: 'Your profile has been updated.' };
  });

  on.customer('GET /api/v1/notification/get', ({ customer }) => ({
    data: notificationsOf(customer),
  }));

  on.customer('POST /api/v1/notification/type', ({ body, customer }) =>
    switchNotifications(customer, body, true),
  );

  on.customer(
    'DELETE /api/v1/notification/type',
    ({ body, customer }) => switchNotifications(customer, body, false),
    { withoutApiKey: true },
  );

  on.customer('DELETE /api/v1/account/accountDelete', ({ body, customer }) => {
    const fields = fieldsOf<DeleteAccountRequest>(body);
    const username = fields.optionalText('username');
    // An empty username stands for the account of the session. Otherwise the name must lead to the
    // very same customer object, so another customer's name fails even with a matching password.
    const isOwnAccount = username === '' || findCustomer(shop, username) === customer;
    // Both failures share one message, which doesn't tell which of the two was wrong.
    if (!isOwnAccount || fields.text('password') !== customer.password) {
      refuse('The password or PIN you entered is incorrect.');
    }
    // Sessions are ended in a step of their own, because filtering the customer list does not
    // touch them.
    sessionsOf(shop, customer).forEach(endSession);
    shop.customers = shop.customers.filter((other) => other !== customer);
    return { data: {}, message: 'Your account has been successfully deleted' };
  });
};
