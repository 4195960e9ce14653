import type { Person } from '../model/customers.ts';

const password = 'Sparkle123';

/** The customers of a new shop, under the names by which tests and control commands know them. */
export const ACCOUNTS = {
  /** Addresses, cards, credit, Fast Buy, a wishlist, orders and auctions; an empty cart. */
  complete: {
    firstName: 'Olivia',
    lastName: 'Bennett',
    email: 'olivia@example.com',
    phone: '5125550134',
    password,
    isCanadaResident: false,
  },
  /** Has only just joined. */
  empty: {
    firstName: 'Noah',
    lastName: 'Carter',
    email: 'noah@example.com',
    phone: '',
    password,
    isCanadaResident: false,
  },
  /** Signs in by phone and PIN. Could use Fast Buy, but has it switched off. */
  pin: {
    firstName: 'Ruth',
    lastName: 'Delgado',
    email: 'ruth@example.com',
    phone: '5125550177',
    password: '2468',
    isCanadaResident: false,
  },
  canadian: {
    firstName: 'Chloe',
    lastName: 'Tremblay',
    email: 'chloe@example.com',
    phone: '4165550119',
    password,
    isCanadaResident: true,
  },
  /** Every kind of cart line, and a long saved-for-later list. */
  fullCart: {
    firstName: 'Maya',
    lastName: 'Okafor',
    email: 'maya@example.com',
    phone: '3035550162',
    password,
    isCanadaResident: false,
  },
} satisfies Record<string, Person>;

export type AccountName = keyof typeof ACCOUNTS;
