import { useCallback } from 'react';
import type { DYCustomCodePayload, DYPageViewPayload } from '@/foundation/payloads/partners';
import type { RecommendationSlot } from '@/foundation/records/personalisation';
import {
  DYCustomCodeAction,
  DYEngagementEventAction,
  DYPageViewAction,
} from '@/state/actions/personalisation';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { campaignTextsIn, recommendationsIn } from './campaigns';
import { withVisitor } from './withVisitor';

type WithoutVisitor<Payload> = Omit<Payload, 'server' | 'session'>;

/**
 * A page's requests to the personalisation service. Returns the last response to this page, never to
 * another one. A sign-out clears it.
 */
export function useCampaigns() {
  const dispatch = useAppDispatch();
  const { send, reset, result } = useRequest(DYCustomCodeAction);

  // Effects depend on these two, so their identity is a promise, not an optimisation.
  const ask = useCallback(
    async (request: WithoutVisitor<DYCustomCodePayload>) => send(await withVisitor(request)),
    [send],
  );
  const reportPageView = useCallback(
    async (page: WithoutVisitor<DYPageViewPayload>) =>
      void dispatch(DYPageViewAction(await withVisitor(page))),
    [dispatch],
  );

  function recommendations(campaignId: string) {
    const { title, slots = [], decisionId, variationId } = recommendationsIn(result, campaignId);
    const variations = variationId === undefined ? [] : [variationId];

    /** Reports the tap and names the product to open. An incomplete slot opens nothing. */
    function choose({ slotId, sku, productData }: RecommendationSlot) {
      if (!sku || !productData?.name) return undefined;
      const engagements = [{ type: 'SLOT_CLICK', variations, slotId, decisionId }];
      void dispatch(DYEngagementEventAction({ engagements }));
      return { title: productData.name, sku };
    }
    return { title, slots, choose };
  }

  return { ask, reportPageView, reset, recommendations, texts: campaignTextsIn(result) };
}
