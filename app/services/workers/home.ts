/*
 * Describes how the home and personalisation requests are run, each entry pairing an API call with
 * shared traits and, for some, steps of its own. The cart in a home resources answer is sent on as
 * a Sync Cart event. For a custom code answer, the visitor ids are stored in `before` and the
 * impressions reported in `after`.
 */
import { toDollars } from '@/foundation/money';
import { DYEngagementEventAction } from '@/state/actions/personalisation';
import { APIService } from '../api/APIService';
import type { Step, Workers } from '../runner/worker';
import { storeVisitorIds } from '../session/storedSession';
import { personalisationEvent } from './followUps';
import { catalogue, load, partner } from './traits';

const syncCart: Step<'API_HOME_RESOURCES'> = ({ result, dispatch }) => {
  // The cart is optional: an answer without one still sends the event, with `value` and `cart`
  // undefined.
  const preview = result.data?.cart;
  const cart = preview?.products?.map(({ sku, quantity, price }) => ({
    productId: sku,
    quantity,
    itemPrice: toDollars(price?.current),
  }));
  const value = preview?.orderSummary?.total;
  return dispatch(personalisationEvent('Sync Cart', { value, currency: 'USD', cart }));
};

const keepVisitorIds: Step<'API_DY_CUSTOM_CODE'> = ({ payload, result }) => {
  // Takes the first cookie of that name; a missing one gives undefined, which is passed on to
  // `storeVisitorIds`.
  const cookie = (wanted: string) => result.cookies?.find(({ name }) => name === wanted)?.value;
  return storeVisitorIds(payload, {
    server: cookie('_dyid_server'),
    session: cookie('_dyjsession'),
  });
};

const reportImpressions: Step<'API_DY_CUSTOM_CODE'> = ({ result, dispatch }) => {
  // An answer without choices gives an empty list, and the action is dispatched all the same.
  const engagements = (result.choices ?? []).map(({ decisionId }) => ({ type: 'IMP', decisionId }));
  return dispatch(DYEngagementEventAction({ engagements }));
};

export const homeWorkers = {
  API_GET_CONFIG_CHECK_UPDATE: {
    ...load,
    request: APIService.CheckAppUpdateAvailableAPI,
    atSignOut: 'continue',
    adds: ({ message }) => ({ message }),
  },
  API_HOME: { ...catalogue, request: APIService.homeAPI },
  API_HOME_RESOURCES: { ...load, request: APIService.homeResourcesAPI, after: [syncCart] },

  API_DY_CUSTOM_CODE: {
    ...partner,
    request: APIService.dyCustomCodeAPI,
    before: [keepVisitorIds],
    after: [reportImpressions],
  },
  API_DY_CUSTOM_CODE_PROMOTION_BAR: { ...partner, request: APIService.dyCustomCodeAPI },
  API_DY_PAGE_VIEW: { ...partner, request: APIService.dyPageViewAPI },
  API_DY_COLLECT_EVENT: { ...partner, request: APIService.dyCollectEventAPI },
  API_DY_ENGAGEMENT: { ...partner, request: APIService.dyEngagementAPI },
} satisfies Partial<Workers>;
