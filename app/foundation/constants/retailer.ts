import { setting } from '@/foundation/settings';

const webShop = setting('MARVIX_WEB_SHOP_URL');
const giftCardVendor = setting('MARVIX_GIFT_CARD_VENDOR_URL');

export const AppConstant = { AppName: 'Marvix' } as const;

export const AppContact = { customerService: setting('MARVIX_CUSTOMER_SERVICE_PHONE') } as const;

export const AppLinks = {
  customerService: `${webShop}/customer-service.html`,
  returnsPolicy: `${webShop}/returns.html`,
  shippingPolicy: `${webShop}/shippingpolicies.html`,
  termsConditions: `${webShop}/terms.html`,
  privacyPolicy: `${webShop}/privacypolicy.html`,
  auctionHelp: `${webShop}/help-auction.html`,
  nourio: `${webShop}/nourio.html`,
  faq: `${webShop}/faqs.html`,
  deleteAccount: `${webShop}/appdeleteaccount.html`,
  buyPhysicalGiftCard: `${giftCardVendor}/physicalgift`,
  buyEGiftCard: `${giftCardVendor}/gift`,
  returnsPortal: setting('MARVIX_RETURNS_PORTAL_URL'),
  trackingPortal: setting('MARVIX_TRACKING_PORTAL_URL'),
  bureauProfile: setting('MARVIX_BUREAU_PROFILE_URL'),
} as const;
