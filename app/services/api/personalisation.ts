/*
 * Sends page views, custom-code selections, events and engagements to the personalisation service.
 * The two choose calls take the visitor's ids from the page payload, while the two collect calls
 * first read them from the stored session. Both routes shape the ids with the same helper, so the
 * service sees one form of visitor.
 */
import { AppConfiguration } from '@/foundation/configuration';
import type {
  DYCollectEventPayload,
  DYCustomCodePayload,
  DYEngagementPayload,
  DYPageViewPayload,
} from '@/foundation/payloads/partners';
import type { DYChooseResponse } from '@/foundation/records/personalisation';
import { APIPaths } from '../http/APIPaths';
import { DYMethod } from '../http/partnerClients';
import { whenSet } from '../http/urls';
import { readVisitorIds } from '../session/storedSession';

const channel = 'APP';

/**
 * One server id fills both user fields; the session id stands apart.
 */
const visitor = (server?: string, session?: string) => ({
  user: { dyid: server, dyid_server: server },
  session: { dy: session },
});

async function storedVisitor() {
  const { server, session } = await readVisitorIds();
  return visitor(server, session);
}

/**
 * `||` replaces an empty id as well as a missing one, and each id falls back by itself, so a known
 * server id is kept when the session id is missing.
 */
const visit = ({ type, data, url, server, session }: DYPageViewPayload, fallbackId: string) => ({
  ...visitor(server || fallbackId, session || fallbackId),
  context: {
    page: { type: whenSet(type), data, location: url || `${AppConfiguration.deepLinkBseUrl}/` },
    channel,
  },
  options: { isImplicitPageview: true },
});

export const personalisationRequests = {
  // Passes an empty fallback, so missing ids go out as empty strings rather than as a made-up
  // visitor.
  dyCustomCodeAPI: ({ selectors, ...page }: DYCustomCodePayload) =>
    DYMethod.dataPost<DYChooseResponse>(APIPaths.DY_CHOOSE, {
      selector: { names: selectors },
      ...visit(page, ''),
    }),

  // Without ids, the current time in milliseconds stands in for both, so user and session then
  // carry the same text.
  dyPageViewAPI: (page: DYPageViewPayload) =>
    DYMethod.dataPost<DYChooseResponse>(APIPaths.DY_CHOOSE, {
      ...visit(page, String(Date.now())),
      selector: {},
    }),

  // An empty event list is turned into `undefined`, the same as a missing one.
  dyCollectEventAPI: async ({ events }: DYCollectEventPayload) => {
    const { user, session } = await storedVisitor();
    return DYMethod.dataPost(APIPaths.DY_COLLECT_EVENT, {
      user: { active_consent_accepted: false, sharedDevice: false, ...user },
      session,
      context: { channel },
      events: events?.length ? events : undefined,
    });
  },

  dyEngagementAPI: async ({ engagements }: DYEngagementPayload) => {
    const { user, session } = await storedVisitor();
    return DYMethod.dataPost(APIPaths.DY_ENGAGEMENT, {
      user,
      engagements,
      session,
      context: { channel },
    });
  },
};
