/*
 * Describes the account menu as data: titled sections whose entries pair a text and an icon with
 * the route to open. The texts come from the dictionary passed in, so the menu is built anew for
 * each language. Sections and entries appear in the order written here.
 */
import type { IconName } from '@/components/basics/iconPaths';
import { AppLinks } from '@/foundation/constants/retailer';
import type { Dictionary } from '@/foundation/localization/dictionary';
import type { Destination } from '@/foundation/navigation/routes';

export interface AccountMenuEntry {
  text: string;
  icon: IconName;
  /** An entry without a page is only listed. */
  page?: Destination;
}

export interface AccountMenuSection {
  title: string;
  data: AccountMenuEntry[];
}

/**
 * The row's text doubles as the title of the opened page, so the two cannot drift apart. The text
 * "Terms & Condition" gives `['StaticWeb', { title: 'Terms & Condition', link }]`.
 */
const webPage = (text: string, icon: IconName, link: string): AccountMenuEntry => ({
  text,
  icon,
  page: ['StaticWeb', { title: text, link }],
});

/**
 * Reviews and questions have no `page`, which makes them plain rows. Giving one a destination is
 * enough to make it pressable, but the page's test expects them not to be buttons.
 */
export const accountMenu = ({ account }: Dictionary): AccountMenuSection[] => [
  {
    title: account.accountSettings,
    data: [
      { text: account.profileDetails, icon: 'user', page: ['Profile'] },
      { text: account.addressBook, icon: 'pin', page: ['AddressBookPage'] },
      { text: account.manageWishlist, icon: 'heart', page: ['Wishlist'] },
      { text: account.manageNotifications, icon: 'bell', page: ['Notification'] },
      { text: account.changePasswordPIN, icon: 'lock', page: ['ChangePinPassword'] },
    ],
  },
  {
    title: account.paymentsCredit,
    data: [
      { text: account.storeCredit, icon: 'wallet', page: ['Store Credit'] },
      { text: account.savedPayments, icon: 'card', page: ['SavePayment'] },
      { text: account.fastBuy, icon: 'bolt', page: ['FastBuy'] },
    ],
  },
  {
    title: account.myActivity,
    data: [
      { text: account.reviews, icon: 'star' },
      { text: account.questionAnswers, icon: 'chatDots' },
    ],
  },
  {
    title: account.dataPrivacy,
    data: [
      webPage(account.shippingPolicy, 'truck', AppLinks.shippingPolicy),
      webPage(account.privacyPolicy, 'shield', AppLinks.privacyPolicy),
      webPage(account.returnPolicy, 'returns', AppLinks.returnsPolicy),
      webPage(account.termsCondition, 'document', AppLinks.termsConditions),
      { text: account.deleteMyAccount, icon: 'trash', page: ['DeleteMarvixAccount'] },
    ],
  },
];
