import { toDollars } from '@/foundation/money';
import { DYEngagementEventAction } from '@/state/actions/personalisation';
import { APIService } from '../api/APIService';
import { rawToast, silent } from '../runner/notices';
import type { Step, Workers } from '../runner/worker';
import { personalisationEvent } from './followUps';
import { catalogue, partner } from './traits';

const syncCart: Step<'API_HOME_RESOURCES'> = ({ result, dispatch }) => {
  const preview = result.data?.cart;
  const cart = preview?.products?.map(({ sku, quantity, price }) => ({
    productId: sku,
    quantity,
    itemPrice: toDollars(price?.current),
  }));
  const value = preview?.orderSummary?.total;
  return dispatch(personalisationEvent('Sync Cart', { value, currency: 'USD', cart }));
};

const reportImpressions: Step<'API_DY_CUSTOM_CODE'> = ({ result, dispatch }) => {
  const engagements = (result.choices ?? []).map(({ decisionId }) => ({ type: 'IMP', decisionId }));
  return dispatch(DYEngagementEventAction({ engagements }));
};

export const homeWorkers = {
  API_GET_CONFIG_CHECK_UPDATE: {
    ask: APIService.CheckAppUpdateAvailableAPI,
    atSignOut: 'goes on',
    adds: ({ message }) => ({ message }),
    tell: rawToast,
  },
  API_HOME: { ...catalogue, ask: APIService.homeAPI },
  API_HOME_RESOURCES: { ask: APIService.homeResourcesAPI, after: [syncCart] },

  API_DY_CUSTOM_CODE: { ...partner, ask: APIService.dyCustomCodeAPI, after: [reportImpressions] },
  API_DY_CUSTOM_CODE_PROMOTION_BAR: { ...partner, ask: APIService.dyCustomCodeAPI },
  API_DY_PAGE_VIEW: { ...partner, ask: APIService.dyPageViewAPI },
  API_DY_COLLECT_EVENT: {
    ...partner,
    ask: APIService.dyCollectEventAPI,
    tellFail: silent,
    tell: silent,
  },
  API_DY_ENGAGEMENT: { ...partner, ask: APIService.dyEngagementAPI },
} satisfies Partial<Workers>;
