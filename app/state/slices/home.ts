import { answerOf, KEPT, tableSlice } from '../tableSlice';

// The home page reloads behind what it shows, so its flags never rise.
export const HomeReducer = tableSlice(
  {
    onLoad: false,
    onLoadResources: false,
    homeData: answerOf<'API_HOME'>(),
    resourcesData: answerOf<'API_HOME_RESOURCES'>(),
    result: answerOf<'API_HOME' | 'API_HOME_RESOURCES'>(),
  },
  {
    API_HOME: { answer: 'homeData', shared: 'result' },
    API_HOME_RESOURCES: { answer: 'resourcesData', shared: 'result' },
  },
);

/** Only the next answer replaces one of the personalisation service. */
const lasting = <Field extends string>(answer: Field) => ({
  answer,
  LOAD: { [answer]: KEPT },
  FAIL: { [answer]: KEPT },
});

export const DYReducer = tableSlice(
  {
    onLoad: false,
    dyData: answerOf<'API_DY_CUSTOM_CODE'>(),
    dyPageViewData: answerOf<'API_DY_PAGE_VIEW'>(),
    dyPromotionalBarData: answerOf<'API_DY_CUSTOM_CODE_PROMOTION_BAR'>(),
    onDYEventLoad: false,
    dyEventData: answerOf<'API_DY_COLLECT_EVENT'>(),
    onDYEngagementEventLoad: false,
    dyEngagementEventData: answerOf<'API_DY_ENGAGEMENT'>(),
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
