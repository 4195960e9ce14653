import { load } from '../actionRecords';

export const HomeAPIAction = load('API_HOME');
/** The cart and wishlist behind the headers' badges. */
export const HomeResourcesAPIAction = load('API_HOME_RESOURCES');
