import { load } from '../actionRecords';

export const DYCustomCodeAction = load('API_DY_CUSTOM_CODE');
export const DYCustomCodePromotionalBarAction = load('API_DY_CUSTOM_CODE_PROMOTION_BAR');
export const DYPageViewAction = load('API_DY_PAGE_VIEW');
export const DYCollectEventAction = load('API_DY_COLLECT_EVENT');
export const DYEngagementEventAction = load('API_DY_ENGAGEMENT');
