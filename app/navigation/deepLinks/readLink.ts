import { AppConfiguration } from '@/foundation/configuration';
import type { Place } from '@/foundation/navigation/routes';
import { type LinkValues, parseLink, textOf } from './parseLink';
import { rewrite } from './rewrites';

export const LINK_PREFIXES = [AppConfiguration.deepLinkBseUrl, AppConfiguration.deepLinkUriSchema];

const CAMPAIGN_KEYS = ['utm_source', 'utm_medium', 'utm_campaign'] as const;

type Campaign = Partial<Record<(typeof CAMPAIGN_KEYS)[number], string>>;

function prefixPattern(prefix: string) {
  const start = prefix.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/\/+/g, '/+');
  // The host has to end where the prefix ends: "shop.example.evil.example" is not the shop.
  return new RegExp(prefix.endsWith('/') ? `^${start}` : `^${start}(?=[/?#]|$)`);
}

/** What follows the app's prefix in an address, or nothing when the address is not the app's. */
export function pathOf(address: string): string | undefined {
  const prefix = LINK_PREFIXES.map(prefixPattern).find((pattern) => pattern.test(address));
  return prefix && address.replace(prefix, '');
}

function campaignOf(query: LinkValues): Campaign {
  const fields = CAMPAIGN_KEYS.map((key) => [key, textOf(query[key])]);
  return Object.fromEntries(fields.filter(([, value]) => value));
}

export interface Link {
  place?: Place;
  campaign: Campaign;
}

/** Where a link leads, if anywhere, and the campaign it came by. Nothing for an unknown path. */
export function readLink(path: string): Link | undefined {
  const link = parseLink(path);
  return link && { place: rewrite(link), campaign: campaignOf(link.query) };
}
