import { showSnackbar } from '@/foundation/messages/messages';
import type { SharedLink } from './share';

/** Most desktop browsers have no share sheet: there the link goes to the clipboard. */
export async function shareLink({ title, url }: SharedLink) {
  try {
    if (typeof navigator.share === 'function') await navigator.share({ title, text: title, url });
    else await navigator.clipboard.writeText(url).then(() => showSnackbar('Link copied.'));
  } catch {
    // Cancelled or refused.
  }
}
