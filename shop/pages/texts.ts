/*
 * Holds the fixed texts of the web shop, the giveaway and the partner sites. They are built once,
 * when the module loads, as the title and HTML body that the layout functions take. Nothing is
 * read from the shop's state, so the prices, periods and limits in these texts do not follow the
 * code: a change to the three days for paying a won auction, for example, has to be made here as
 * well. Titles are plain text, whereas leads and paragraphs are HTML, which lets some of them
 * contain links.
 */
import type { Page } from './layout.ts';

/** An opening line, then headings with their paragraphs. */
const page = (title: string, lead: string, sections: Record<string, string> = {}): Page => ({
  title,
  body: [
    `<p>${lead}</p>`,
    ...Object.entries(sections).map(([heading, text]) => `<h2>${heading}</h2><p>${text}</p>`),
  ].join('\n'),
});

/**
 * Keyed by path, with the leading slash that the type demands. Some texts link to other keys, such
 * as `/faqs.html` and `/returns.html`, so renaming a key means changing those links too. Sections
 * appear in the order written here, since object keys keep it; a heading that is a whole number,
 * such as '2', would move to the front. A page without sections, such as `/nourio.html`, consists
 * of its title and opening line.
 */
export const WEB_SHOP_PAGES: Record<`/${string}`, Page> = {
  '/': page('Welcome to Marvix', 'This is the local shop. The app has an address of its own.'),
  '/customer-service.html': page('Customer Service', 'We are here every day, around the clock.', {
    'Quick answers': 'Most are in our <a href="/faqs.html">frequently asked questions</a>.',
  }),
  '/returns.html': page('Returns', 'Not in love? Send it back within 30 days of delivery.', {
    'How it works': 'Pack the item in its box, add the label from your parcel and drop it off.',
    'Your refund': 'It goes to the way you paid, within five days of the item reaching us.',
  }),
  '/shippingpolicies.html': page('Shipping', 'Most orders leave us within a day.', {
    Standard: '5 to 7 business days, $5.99 for the whole order.',
    Express: '2 business days, $14.99 for the whole order.',
    Canada: 'We ship to every province. A few auction items stay within the United States.',
  }),
  '/terms.html': page('Terms and Conditions', 'These terms apply to every order and every bid.', {
    Prices: 'You pay the price shown when you order. Prices on TV change while an item is on air.',
    Bids: 'A bid is a promise to buy. It cannot be taken back.',
  }),
  '/privacypolicy.html': page('Privacy Policy', 'We keep only what we need to serve you.', {
    'What we keep': 'Your name, your addresses, your orders and the last digits of your cards.',
    'Your choices': 'You can change your details or delete your account in the app at any time.',
  }),
  '/faqs.html': page('Frequently Asked Questions', 'The things we are asked most.', {
    'What is Stavio?': 'Up to five monthly payments without interest. Your order ships at once.',
    'What is Fast Buy?': 'One tap orders an item to your default address, on your default card.',
    'Can I return an item?': 'Yes: see our <a href="/returns.html">returns policy</a>.',
  }),
  '/help-auction.html': page('How $1 Auctions Work', 'Every auction starts at one dollar.', {
    Bid: 'Offer the next amount, or set a maximum and let us bid for you, as little as it takes.',
    Win: 'The highest bid when the clock runs out wins.',
    Pay: 'You have three days. With Auto Pay there is nothing to do.',
  }),
  '/nourio.html': page('Nourio', 'Every order gives a school meal to a child who needs one.'),
  '/appdeleteaccount.html': page('Before You Go', 'Deleting your account cannot be undone.', {
    'What you lose': 'Your order history, your wishlist, your bids and any store credit.',
    'What goes on': 'Open orders are delivered, and open Stavio payments stay due.',
  }),
  '/setpassword': page(
    'Reset Your Password',
    'Open this link on your phone to continue in the app.',
  ),
  '/return': page('Payment Approved', 'Taking you back to your order.'),
  '/cancel': page('Payment Cancelled', 'Nothing has been charged.'),
};

/**
 * Stands outside both records and so has no path here; the code that serves it has to choose one.
 */
export const GIVEAWAY_PAGE = page(
  'Win a Ruby Suite',
  'One viewer wins a ring, pendant and studs.',
  {
    'How to enter': 'Watch any show this week. No purchase is necessary.',
  },
);

/**
 * Written out because `page` makes only paragraphs and headings, not a text field or a button.
 * There is no form around the field: the button is a plain link to `/survey/thanks`, so what was
 * typed is not submitted.
 */
const survey = (title: string): Page => ({
  title,
  body: `<p><a href="/">Powered by Local Surveys</a></p>
<p><label>What went wrong?<br><textarea rows="5" style="width: 100%"></textarea></label></p>
<a class="button" href="/survey/thanks">Send</a>`,
});

/**
 * Kept apart from the web shop's pages, so a path here can't clash with one there.
 * `/survey/thanks` must keep its name, as the button of both surveys leads to it. The ratings are
 * fixed words and don't change with the feedback that the shop holds.
 */
export const PARTNER_PAGES: Record<`/${string}`, Page> = {
  '/physicalgift': page('Gift Card by Mail', 'In a ribboned box, from $25 to $500.'),
  '/gift': page('E-Gift Card', 'In their inbox within minutes, from $10 to $500.'),
  '/survey/issue': survey('Report an Issue'),
  '/survey/auction': survey('Report an Auction Issue'),
  '/survey/thanks': page('Thank You', 'We read every report.'),
  '/marvix/returns': page('Start a Return', 'Have your order number at hand.'),
  '/marvix/tracking/dhl': page('Track Your Parcel', 'Your parcel is on its way.'),
  '/ratings/trustpilot': page('Marvix on Trustpilot', 'Rated 4.7 out of 5.'),
  '/ratings/google': page('Marvix on Google', 'Rated 4.6 out of 5.'),
  '/ratings/bureau': page('Marvix at the Better Business Bureau', 'The business profile.'),
  '/app-store': page('Marvix for iPhone', 'The listing in the App Store.'),
  '/play-store': page('Marvix for Android', 'The listing on Google Play.'),
};
