import { AppConfiguration } from '@/foundation/configuration';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useCampaigns } from './useCampaigns';

/** Reports every focus to the personalisation service, as a view of this path of the web shop. */
export function usePageView(path: string) {
  const { reportPageView } = useCampaigns();
  const url = AppConfiguration.deepLinkBseUrl + path;
  useOnFocus(() => void reportPageView({ type: 'OTHER', data: [], url }));
}
