/*
 * Answers the calls of the personalisation service: which content to show for each selector, and
 * the collecting of events. Both check the API key and that the body is an object before anything
 * else. The body is then read by dotted paths that tolerate missing parts, so only the key, the
 * object and the page are required.
 */
import type { DYChoice, DYChooseResponse } from '@/foundation/records/personalisation';
import { refuse } from '../core/refusal.ts';
import { isRecord } from '../http/fields.ts';
import type { Call, Routes } from '../http/router.ts';
import { CAMPAIGNS } from '../responses/campaigns.ts';

/**
 * As soon as a step is not an object the result is undefined, and it stays so to the end of the
 * path instead of failing.
 */
const valueAt = (body: unknown, path: string) =>
  path.split('.').reduce((value, name) => (isRecord(value) ? value[name] : undefined), body);

function textsAt(body: unknown, path: string) {
  // Lets a single text and a list be read alike: "a" becomes ["a"], and a missing value becomes
  // [undefined], which the filter drops.
  const values = [valueAt(body, path)].flat();
  return values.filter((value): value is string => typeof value === 'string' && value !== '');
}

export const personalisationRoutes: Routes = (shop, on) => {
  function admit({ headers, body }: Call) {
    // Node gives header names in lower case, whatever the caller wrote.
    if (headers['dy-api-key'] !== shop.settings.personalisationKey) refuse('Unknown API key.', 401);
    if (!isRecord(body)) refuse('A JSON object is expected.');
    return body;
  }

  function choose(selector: string, skus: string[]): DYChoice[] {
    const campaign = CAMPAIGNS.get(selector);
    // An unknown selector adds nothing to the choices, and the others are still answered.
    if (!campaign) return [];
    // The variation's id is derived from the campaign's, so it stays the same between calls:
    // 1022310 gives 10223101.
    const variations = [{ id: campaign.id * 10 + 1, payload: campaign.payload(shop, skus) }];
    return [{ id: campaign.id, decisionId: `decision-${shop.nextId('decision')}`, variations }];
  }

  on.plain('POST /v2/serve/user/choose', (call): DYChooseResponse => {
    const body = admit(call);
    if (!isRecord(valueAt(body, 'context.page'))) refuse('The page is missing.', 422);
    // Keeps the id that the visitor sent, and makes a new one only if there is none or it is
    // empty.
    const cookie = (name: string, path: string) => ({
      name,
      value: textsAt(body, path)[0] ?? `dy-${shop.nextId('visitor')}`,
    });
    const skus = textsAt(body, 'context.page.data');
    return {
      cookies: [cookie('_dyid_server', 'user.dyid_server'), cookie('_dyjsession', 'session.dy')],
      choices: textsAt(body, 'selector.names').flatMap((selector) => choose(selector, skus)),
    };
  });

  // What arrives here is read from the journal of calls.
  for (const kind of ['event', 'engagement']) {
    on.plain(`POST /v2/collect/user/${kind}`, (call) => {
      admit(call);
      return {};
    });
  }
};
