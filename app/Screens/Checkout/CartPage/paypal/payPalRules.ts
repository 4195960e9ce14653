import { AppConfiguration } from '@/foundation/configuration';
import { parseUrl } from '@/foundation/queries';
import type { PayPalOrderResponse } from './PayPalMethod';

/** What an approval needs of the order call's response, if it has that. */
export function payPalOrderOf(response: PayPalOrderResponse | undefined) {
  const { authToken, links } = response?.data ?? {};
  const link = Array.isArray(links) ? links.find((each) => each?.rel === 'approve') : undefined;
  if (response?.errorCode || !link || !/^https?:\/\//i.test(link.href)) return undefined;
  return { authToken, approvalUrl: link.href };
}

function isSamePage(url: URL, configured: string) {
  const page = parseUrl(configured);
  return (
    url.protocol === page?.protocol && url.host === page.host && url.pathname === page.pathname
  );
}

type Decision = { kind: 'cancelled' } | { kind: 'approved'; orderId: string };

/**
 * What the shopper has decided, by the URL that the approval page went to. Origin and path must
 * match: PayPal's own URLs carry the return and cancel URLs in their queries.
 */
export function decisionAt(text: string): Decision | undefined {
  const url = parseUrl(text);
  if (!url) return undefined;
  if (isSamePage(url, AppConfiguration.payPalCancelURL)) return { kind: 'cancelled' };
  const orderId = url.searchParams.get('token');
  if (!orderId || !isSamePage(url, AppConfiguration.payPalReturnURL)) return undefined;
  return { kind: 'approved', orderId };
}
