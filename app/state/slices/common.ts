import type { Language } from '@/foundation/localization/languages';
import { KEPT, resultOf, noError, noStatus, tableSlice } from '../tableSlice';

export const CommonReducer = tableSlice(
  { appUpdateAvailableData: resultOf<'API_GET_CONFIG_CHECK_UPDATE'>() },
  {
    API_GET_CONFIG_CHECK_UPDATE: {
      result: 'appUpdateAvailableData',
      // While it is asked for again, and if that fails, the last answer holds.
      LOAD: { appUpdateAvailableData: KEPT },
      FAIL: { appUpdateAvailableData: KEPT },
    },
  },
);

export const LocalizationReducer = tableSlice(
  { selectedLanguage: 'en' as Language },
  {},
  { SET_LANGUAGE_LOCALIZATION: ({ payload }) => ({ selectedLanguage: payload }) },
);

export const SubmitFeedbacksReducer = tableSlice(
  { onLoad: false, result: resultOf<'SUBMIT_FEEDBACKS'>(), status: noStatus, error: noError },
  {
    SUBMIT_FEEDBACKS: {
      flag: 'onLoad',
      result: 'result',
      status: 'status',
      error: 'error',
      CLEAR: { status: null },
    },
  },
);
