import { load, marker, signal } from '../actionRecords';

export const CheckUpdateAvailableAPIAction = load('API_GET_CONFIG_CHECK_UPDATE');
export const showUnderMaintenance = signal('UNDER_MAINTENANCE');
export const LocalizationAction = marker<'en' | 'gr'>('SET_LANGUAGE_LOCALIZATION');
