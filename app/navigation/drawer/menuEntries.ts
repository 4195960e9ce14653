import type { IconName } from '@/components/basics/iconPaths';
import { AppLinks } from '@/foundation/constants/retailer';
import type { Dictionary } from '@/foundation/localization/dictionary';
import type { Destination } from '@/foundation/navigation/routes';
import { liveChat } from '@/platform/liveChat/liveChat';

/** A page, or something that the menu does by itself. */
export type MenuTarget = Destination | 'liveChat' | 'storeListing' | 'issueReport' | 'biometrics';

export interface DrawerLink {
  name: string;
  icon?: IconName;
  opens: MenuTarget;
}

export interface DrawerGroup {
  name: string;
  icon: IconName;
  subMenu: DrawerLink[];
}

export type DrawerMenuItem = DrawerLink | DrawerGroup;

type Texts = Dictionary['drawerMenu'];

const webPage = (title: string, link: string): DrawerLink => ({
  name: title,
  opens: ['StaticWeb', { title, link }],
});

const chat = (name: string): DrawerLink[] =>
  liveChat ? [{ name, icon: 'headset', opens: 'liveChat' }] : [];

const issueReport = (isOffered: boolean, icon?: IconName): DrawerLink[] =>
  isOffered ? [{ name: 'Report an Issue', icon, opens: 'issueReport' }] : [];

export const guestEntries = (
  { guest: { customer, about } }: Texts,
  offersReport: boolean,
): DrawerMenuItem[] => [
  {
    name: customer.name,
    icon: 'headset',
    subMenu: [
      webPage(customer.customerService, AppLinks.customerService),
      webPage(customer.shippingPolicy, AppLinks.shippingPolicy),
      webPage(customer.privacyPolicy, AppLinks.privacyPolicy),
      webPage(customer.returnPolicy, AppLinks.returnsPolicy),
    ],
  },
  {
    name: about.name,
    icon: 'document',
    subMenu: [
      webPage(about.faq, AppLinks.faq),
      webPage(about.termsCondition, AppLinks.termsConditions),
      { name: about.rateApp, opens: 'storeListing' },
    ],
  },
  ...issueReport(offersReport, 'flag'),
];

export const customerEntries = ({ loggedIn }: Texts): DrawerMenuItem[] => [
  { name: loggedIn.manageAuction.name, icon: 'gavel', opens: ['ManageAuction'] },
  { name: loggedIn.account.giftCard, icon: 'gift', opens: ['GiftCard'] },
  ...chat(loggedIn.account.connect),
];

export const customerLinks = (
  { loggedIn: { about } }: Texts,
  offersReport: boolean,
): DrawerLink[] => [
  webPage(about.faq, AppLinks.faq),
  webPage(about.name, AppLinks.customerService),
  { name: about.rateApp, opens: 'storeListing' },
  ...issueReport(offersReport),
];
