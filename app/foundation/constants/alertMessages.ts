/** `ServiceOff` is what a request says when it fails without a message of its own. */
export const AlertMessage = {
  NoNetwork: 'Sorry, no internet connectivity detected. Please reconnect and try again.',
  Offline: 'Something went wrong. Try refreshing the page, or checking the internet connection.',
  ChangeLost: 'The connection was lost, so your last change may not have been saved.',
  SignedOut: "You've been signed out. Log in to go on.",
  NothingDone: 'Nothing was changed or ordered, because your session had ended. Please try again.',
  PasswordUnchanged:
    "You've been signed out, and your password wasn't changed. Log in to try again.",
  VisitEnded: 'Your visit has timed out. If your cart held anything, please add it again.',
  EmailPhoneEmpty: 'Please enter your Email or Mobile number',
  EmailEmptyForGuest: 'Please enter your Email ID',
  PasswordEmpty: 'Please enter Password or Pin',
  ConfirmPasswordEmptyForGuest: 'Please confirm your Password',
  PasswordNotMatched: "Password and confirm password doesn't match",
  PasswordEmptyForGuest: 'Please enter Password',
  FirstNameEmpty: 'Please enter First Name',
  LastNameEmpty: 'Please enter Last Name',
  EmailPhoneValid: 'Please enter valid Email ID or Mobile number',
  EmailValidForGuest: 'Please enter valid Email ID',
  PasswordValid: 'Please enter valid Password',
  WebViewNotLoad: "Sorry, the external web page that you want to load can't open.",
  ServiceOff:
    'Our apologies, but something went away while trying to complete your request. Please try again shortly.',
  CartUnconfirmed: "We couldn't confirm this. The item may be in your cart already.",
  WishlistUnconfirmed: "We couldn't confirm this. The item may be in your wishlist already.",
  OrderUnconfirmed:
    "We couldn't confirm this order. Please check your orders before you try again.",
  CheckoutInterrupted: 'Nothing was ordered, because another page has opened over the checkout.',
  GuestOrderUnconfirmed:
    "We couldn't confirm this order. If it was placed, you will get its confirmation by e-mail.",
  BuyNowUnconfirmed:
    "We couldn't confirm your Buy Now purchase. If it went through, the item is in your auction cart or, with Auto Pay, in your orders.",
  BidUnconfirmed:
    "We couldn't confirm your bid. It may have been placed: please check who is winning before you bid again.",
  CardChangeUnconfirmed:
    "We couldn't confirm the new card. Please check it at your next instalment.",
  PaymentUnconfirmed:
    "We couldn't confirm this payment. Please check your instalments before you try again.",
  InstalmentsChanged:
    'Nothing was paid, because your instalments have changed. Please check them before you pay.',
  RedemptionUnconfirmed:
    "We couldn't confirm your gift card. Please check your balance before you try again.",
  PasswordUnconfirmed: "We couldn't confirm the change. Your new password or PIN may work already.",
  AccountUnconfirmed:
    "We couldn't confirm your new account. It may exist already: please try to log in.",
  DeletionUnconfirmed:
    "We couldn't confirm the deletion. Your account may be gone already: please log out, and try to log in again.",
  PostUnconfirmed:
    "We couldn't confirm this. It may have been sent already, and can take a while to appear.",
  ChangedElsewhere: 'This was changed on another device. Please check it first.',
  PurchaseUnderWay: 'Your previous purchase is still being processed. Please wait a moment.',
  TechnicalError: "We're sorry, but there's been a technical problem. Please try again later.",
  GiftCardNumberOrCodeEmpty: 'Please enter gift card number or code',
  GiftCardPinEmpty: 'Please enter gift card pin',
  CancelReasonEmpty: 'Please select a cancel reason',
  EmptyCardName: 'Please enter name on the card.',
  EmptyCardNumber: 'Please enter card number.',
  EmptyCardCVV: 'Please enter CVV number.',
  EmptyCardTC: 'You must agree to the terms and conditions',
  InvalidCardNumber: 'Please enter a valid card number.',
  InvalidCardExpiredMonth: 'Please enter a valid expiry month.',
  InvalidCardExpiredYear: 'Please enter a valid expiry year.',
  InvalidCardCVV: 'Please enter a valid CVV number.',
  GoogleSignInCancelled: 'Google Sign in cancelled',
  ProductAddedIntoCart: 'Product added successfully',
  ProductAddedIntoWishlist: 'Product added successfully into wishlist',
  ProductRemoveIntoWishlist: 'Product remove successfully from wishlist',
} as const;
