/*
 * Checks the profile, notification and account-deletion routes through requests from a signed-in
 * visitor. The tests change and even delete the customer, so the shop and the visitor are set up
 * again before each one. Results are mostly confirmed by a second read, not by the response to the
 * change alone.
 */
import type { NotificationGroup, ProfileData } from '@/foundation/records/profile';
import { notable } from '../catalogue/notable.ts';
import type { Shop } from '../createShop.ts';
import { ACCOUNTS } from '../seed/accounts.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

let shop: Shop;
let customer: Visitor;
beforeEach(() => {
  shop = stillShop();
  customer = visit(shop, 'complete');
});

const profile = async () =>
  (await customer.get<ProfileData>('profile/get')).data.getProfileInformation;
/**
 * The second parameter lets a test send the same update as another visitor.
 */
const update = (change: object, who = customer) =>
  who.put('profile/update', { isDefault: true, ...change });

// Three updates name different fields. If one of them reset what it didn't name, the final
// comparison would show it. The birthday is a real leap day, the counterpart of the refused
// 2001-02-29 below.
it('changes what an update names and keeps the rest', async () => {
  const before = await profile();
  await update({ firstName: 'Liv', lastName: 'Stone' });
  await update({ birthday: '2000-02-29' });
  await update({ byEmail: false });

  expect(await profile()).toEqual({
    ...before,
    firstName: 'Liv',
    lastName: 'Stone',
    birthday: '2000-02-29',
    receivingOffersBy: { ...before.receivingOffersBy, email: false },
  });
});

// The last two cases pair a valid first name with a bad field, so a partly applied update would be
// noticed. The dates are a day that doesn't exist, a wrong format and a day in the future.
it.each([
  { birthday: '2001-02-29' },
  { birthday: '20/12/2001' },
  { birthday: '2999-01-01' },
  { firstName: 'Liv', lastName: ' ' },
  { firstName: 'Liv', preferredShipping: 'by owl' },
])('refuses %j and changes nothing', async (change) => {
  const before = await profile();

  expect((await update(change)).status).toBe(422);
  expect(await profile()).toEqual(before);
});

it('refuses a new name where the name is locked', async () => {
  expect((await update({ firstName: 'Zoe' }, visit(shop, 'canadian'))).status).toBe(422);
});

// The order names no delivery method, so Express can only come from the saved preference.
it('ships a Fast Buy order by the preferred method', async () => {
  await update({ preferredShipping: 'express' });
  const order = { productId: notable.plain.sku, quantity: 1, isStavio: false };
  await customer.post('placeorder/fastbuy', order);

  expect(shop.state.orders[0]?.delivery.name).toBe('Express');
});

// DELETE switches the named kinds off and POST switches them on again. The read in between shows
// that the change was stored.
it('responds to each notification change with the whole list', async () => {
  const body = { deviceId: 'phone', notificationId: ['outbid'] };
  const switchedOff = ({ data }: { data: NotificationGroup[] }) =>
    data.flatMap(({ notification }) => notification).filter(({ isEnabled }) => !isEnabled);

  expect(switchedOff(await customer.delete('notification/type', body))).toMatchObject([
    { id: 'outbid' },
  ]);
  expect(switchedOff(await customer.get('notification/get'))).toHaveLength(1);
  expect(switchedOff(await customer.post('notification/type', body))).toEqual([]);
});

it('deletes an account only with its own credentials, and ends all its sessions', async () => {
  const { email: username, password } = ACCOUNTS.complete;
  // This second session is opened before the deletion, so that its later 401 shows that sessions
  // other than the deleting one end too.
  const otherDevice = visit(shop, 'complete');
  const deletion = async (body: object) =>
    (await customer.delete('account/accountDelete', body)).status;

  // First a wrong password, then another customer's name with the right password. Leaving the name
  // out is accepted, as the session already tells whose account is meant.
  expect(await deletion({ username, password: 'Sparkle124' })).toBe(400);
  expect(await deletion({ username: ACCOUNTS.empty.email, password })).toBe(400);
  expect(await deletion({ password })).toBe(200);

  expect((await otherDevice.get('profile/get')).status).toBe(401);
  expect((await visit(shop).post('auth/login', { username, password })).status).toBe(400);
});
