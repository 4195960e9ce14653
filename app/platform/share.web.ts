import { showSnackbar } from '@/foundation/messages/messages';
import type { SharedLink } from './share';

/** Most desktop browsers have no share sheet: there `copied` goes to the clipboard. */
async function share(data: ShareData, copied: string, confirmation: string) {
  try {
    if (typeof navigator.share === 'function') await navigator.share(data);
    else await navigator.clipboard.writeText(copied).then(() => showSnackbar(confirmation));
  } catch {
    // Cancelled or refused.
  }
}

export const shareText = (text: string) => share({ text }, text, 'Text copied.');

export const shareLink = ({ title, url, message }: SharedLink) =>
  share({ title, text: message ?? title, url }, url, 'Link copied.');
