import { StyleSheet } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { RecommendationWidget } from '@/features/carousels/RecommendationWidget';
import { AppConfiguration } from '@/foundation/configuration';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { RecommendationSlot } from '@/foundation/records/personalisation';
import { space } from '@/foundation/theme/tokens';

const { deepLinkBseUrl, dyHomeRecommendedForYou, dyHomeRecommendedForYouSelector } =
  AppConfiguration;

/** Reports each visit of the search page to the personalisation service, and shows what it offers. */
export function Recommendations() {
  const { push } = useNavigate();
  const campaigns = useCampaigns();
  const { title, slots, choose } = campaigns.recommendations(dyHomeRecommendedForYou);

  useOnFocus(() => {
    const page = { type: 'OTHER', data: [] };
    void campaigns.reportPageView({ ...page, url: `${deepLinkBseUrl}/search` });
    void campaigns.ask({ ...page, selectors: [dyHomeRecommendedForYouSelector] });
  });

  function open(slot: RecommendationSlot) {
    const product = choose(slot);
    if (product) push('ProductDetail', product);
  }

  if (slots.length === 0) return null;
  return (
    <>
      <Divider />
      <RecommendationWidget
        recommendationTitle={title}
        recommendationProducts={slots}
        style={styles.widget}
        onPressRecommendationProduct={open}
      />
    </>
  );
}

const styles = StyleSheet.create({ widget: { paddingTop: space.md } });
