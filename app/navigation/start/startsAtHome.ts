import { getIsWalkthrough } from '@/foundation/storage/accessors';
import { pathOf, readLink } from '@/navigation/deepLinks/readLink';
import { getLaunchingLink } from '@/platform/incomingLinks';
import { launchingQuickAction } from '@/platform/quickActions';

/** False before the walkthrough, and when a link or a shortcut has launched another page. */
export async function startsAtHome() {
  const [isPastWalkthrough, link] = await Promise.all([getIsWalkthrough(), getLaunchingLink()]);
  const linkedPage = link && readLink(pathOf(link) ?? '')?.place;
  return isPastWalkthrough === true && !linkedPage && !launchingQuickAction();
}
