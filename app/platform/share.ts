import { Share } from 'react-native';
import { isIOS } from './device';

export interface SharedLink {
  title: string;
  url: string;
  /** Sent in place of the title. */
  message?: string;
}

export async function shareText(message: string) {
  await Share.share({ message }).catch(() => {});
}

/** Offers a link to other apps. Whether the shopper goes through with it is not our business. */
export async function shareLink({ title, url, message }: SharedLink) {
  // Android passes on the message alone.
  const usual = isIOS ? title : `${title}\n${url}`;
  await Share.share({ title, url, message: message ?? usual }).catch(() => {});
}
