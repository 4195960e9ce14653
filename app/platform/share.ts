import { Share } from 'react-native';
import { isIOS } from './device';

export interface SharedLink {
  title: string;
  url: string;
}

export async function shareText(message: string) {
  await Share.share({ message }).catch(() => {});
}

/** Offers a link to other apps. Whether the shopper goes through with it is not our business. */
export async function shareLink({ title, url }: SharedLink) {
  // Android passes on the message alone.
  const message = isIOS ? title : `${title}\n${url}`;
  await Share.share({ title, url, message }).catch(() => {});
}
