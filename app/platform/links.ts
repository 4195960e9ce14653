import { Linking } from 'react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { isIOS } from './device';

/** Hands a link to the app that handles it. Without such an app nothing happens. */
export function openLink(url: string) {
  Linking.openURL(url).catch(() => {});
}

export function openStoreListing() {
  openLink(isIOS ? AppConfiguration.appStoreURL : AppConfiguration.playStoreURL);
}
