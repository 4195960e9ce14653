import { resultOf, KEPT, tableSlice } from '../tableSlice';

// The home page reloads in the background, so its loading flags are never set.
export const HomeReducer = tableSlice(
  {
    onLoad: false,
    onLoadResources: false,
    homeData: resultOf<'API_HOME'>(),
    resourcesData: resultOf<'API_HOME_RESOURCES'>(),
    result: resultOf<'API_HOME' | 'API_HOME_RESOURCES'>(),
  },
  {
    API_HOME: { result: 'homeData', shared: 'result' },
    API_HOME_RESOURCES: { result: 'resourcesData', shared: 'result' },
  },
);

/** A personalisation result is kept until the next one arrives. */
const keptUntilNext = <Field extends string>(result: Field) => ({
  result,
  LOAD: { [result]: KEPT },
  FAIL: { [result]: KEPT },
});

export const DYReducer = tableSlice(
  {
    onLoad: false,
    dyData: resultOf<'API_DY_CUSTOM_CODE'>(),
    dyPageViewData: resultOf<'API_DY_PAGE_VIEW'>(),
    dyPromotionalBarData: resultOf<'API_DY_CUSTOM_CODE_PROMOTION_BAR'>(),
    onDYEventLoad: false,
    dyEventData: resultOf<'API_DY_COLLECT_EVENT'>(),
    onDYEngagementEventLoad: false,
    dyEngagementEventData: resultOf<'API_DY_ENGAGEMENT'>(),
  },
  {
    API_DY_CUSTOM_CODE: { flag: 'onLoad', ...keptUntilNext('dyData') },
    API_DY_PAGE_VIEW: { flag: 'onLoad', ...keptUntilNext('dyPageViewData') },
    API_DY_CUSTOM_CODE_PROMOTION_BAR: {
      flag: 'onLoad',
      ...keptUntilNext('dyPromotionalBarData'),
      LOAD: { onLoad: false, dyPromotionalBarData: KEPT },
    },
    API_DY_COLLECT_EVENT: { flag: 'onDYEventLoad', ...keptUntilNext('dyEventData') },
    API_DY_ENGAGEMENT: {
      flag: 'onDYEngagementEventLoad',
      ...keptUntilNext('dyEngagementEventData'),
    },
  },
);
