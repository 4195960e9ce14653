import type { Language } from '@/foundation/localization/languages';
import { load, marker, signal } from '../actionRecords';

export const CheckUpdateAvailableAPIAction = load('API_GET_CONFIG_CHECK_UPDATE');
export const showUnderMaintenance = signal('UNDER_MAINTENANCE');
export const LocalizationAction = marker<Language>('SET_LANGUAGE_LOCALIZATION');
