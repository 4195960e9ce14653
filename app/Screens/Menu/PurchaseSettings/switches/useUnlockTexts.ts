import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { AppConfiguration } from '@/foundation/configuration';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { CampaignTexts } from '@/foundation/records/personalisation';
import { readText } from '@/foundation/text';
import type { PurchaseFeature } from '../purchaseFeatures';

const dyDataProcessing = (texts: Partial<CampaignTexts>, { textKeys }: PurchaseFeature) => ({
  title: readText(texts[textKeys.title]),
  message: readText(texts[textKeys.message]),
});

/** The campaign's case for switching a feature on. A text stays when a later response lacks it. */
export function useUnlockTexts(feature: PurchaseFeature) {
  const { ask, texts } = useCampaigns();
  useOnFocus(
    () => void ask({ selectors: [AppConfiguration.dyOthersSelector], type: 'OTHER', data: [] }),
  );

  const newest = dyDataProcessing(texts, feature);
  const [title] = useLastKnown(newest.title);
  const [desc] = useLastKnown(newest.message);
  return { title, desc };
}
