import type { LoginParams } from './signIn';

/** The recently-on-air list that the settings lead back to. */
export type FastBuyParams = Pick<LoginParams, 'screenName' | 'filter'>;
