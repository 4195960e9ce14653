/* Reads the personalisation service's response. Campaigns are made by hand: anything may be absent. */
import { AppConfiguration } from '@/foundation/configuration';
import type {
  CampaignTexts,
  DYChooseResponse,
  DYPayload,
  PromotionalBarMessage,
  RecommendationSlot,
} from '@/foundation/records/personalisation';

type Choices = Partial<DYChooseResponse> | null | undefined;

export interface Recommendations {
  title?: string;
  slots?: RecommendationSlot[];
  /** With `variationId`, what the service wants to hear back when a slot is tapped. */
  decisionId?: string;
  variationId?: number | string;
}

const variationsOf = (response: Choices, campaignId: string) =>
  (response?.choices ?? [])
    .filter(({ id }) => String(id) === campaignId)
    .flatMap(({ decisionId, variations }) =>
      (variations ?? []).map((variation) => ({ ...variation, decisionId })),
    );

/** A later record wins, field by field. */
function merged<Fields extends object>(records: Partial<Fields>[]) {
  const fields = records.flatMap((record) => Object.entries(record));
  return Object.fromEntries(fields.filter(([, value]) => value)) as Partial<Fields>;
}

export function recommendationsIn(response: Choices, campaignId: string): Recommendations {
  return merged<Recommendations>(
    variationsOf(response, campaignId).map(({ id, decisionId, payload }) => {
      if (payload?.type !== 'RECS' || !payload.data) return { decisionId };
      const { custom, slots } = payload.data;
      return { decisionId, variationId: id, title: custom?.title, slots };
    }),
  );
}

/** The texts that the retailer keeps on the service: for the charity, Fast Buy and Auto Pay. */
export function campaignTextsIn(response: Choices): Partial<CampaignTexts> {
  return merged<CampaignTexts>(
    variationsOf(response, AppConfiguration.dyOthers).map(({ payload }) =>
      payload?.type === 'CUSTOM_JSON' ? Object(payload.data) : {},
    ),
  );
}

const promotionsOf = (data: DYPayload['data'] | undefined) =>
  (data && 'promotions' in data && data.promotions) || [];

export const promotionsIn = (response: Choices): PromotionalBarMessage[] =>
  variationsOf(response, AppConfiguration.dyHomePromotionalBar).flatMap(({ payload }) =>
    promotionsOf(payload?.data),
  );
