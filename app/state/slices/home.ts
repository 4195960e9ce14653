import { resultOf, KEPT, tableSlice } from '../tableSlice';

// The home page reloads behind what it shows, so its flags never rise.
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

/** Only the next answer replaces one of the personalisation service. */
const lasting = <Field extends string>(result: Field) => ({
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
    API_DY_CUSTOM_CODE: { flag: 'onLoad', ...lasting('dyData') },
    API_DY_PAGE_VIEW: { flag: 'onLoad', ...lasting('dyPageViewData') },
    API_DY_CUSTOM_CODE_PROMOTION_BAR: {
      flag: 'onLoad',
      ...lasting('dyPromotionalBarData'),
      LOAD: { onLoad: false, dyPromotionalBarData: KEPT },
    },
    API_DY_COLLECT_EVENT: { flag: 'onDYEventLoad', ...lasting('dyEventData') },
    API_DY_ENGAGEMENT: { flag: 'onDYEngagementEventLoad', ...lasting('dyEngagementEventData') },
  },
);
