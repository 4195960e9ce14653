/*
 * Types the exchange with a personalisation service: visitor ids, reported events and engagements,
 * and the choices that come back. The ids in `DYVisitor` go out with both kinds of report, and a
 * response brings cookies as name and value pairs. A choice's `decisionId` and variation ids have
 * the same types as the optional fields of `DYEngagement`.
 */
import type { Amount } from './common';
import type { BannerTarget } from './home';

/** The two cookies of earlier responses; a first request has none. */
export interface DYVisitor {
  user: { dyid?: string | null; dyid_server?: string | null };
  session: { dy?: string | null };
}

export interface DYEvent {
  name: string;
  properties: Record<string, unknown>;
}

export interface DYEventRequest extends DYVisitor {
  events: DYEvent[];
}

export interface DYEngagement {
  type: string;
  slotId?: string;
  decisionId?: string;
  variations?: (number | string)[];
}

export interface DYEngagementRequest extends DYVisitor {
  engagements: DYEngagement[];
}

export interface RecommendationSlot {
  sku: string;
  slotId: string;
  productData: { name: string; price: Amount; image_url: string };
}

export interface RecsPayload {
  type: 'RECS';
  data: { custom: { title: string }; slots: RecommendationSlot[] };
}

export interface CampaignTexts {
  meals: string;
  mealsBanner: string;
  txtFastBuyDisableTitle: string;
  /** HTML. */
  txtFastBuyDisableMessage: string;
  txtAutoPayDisableTitle: string;
  /** HTML. */
  txtAutoPayDisableMessage: string;
}

export interface CustomPayload {
  type: 'CUSTOM_JSON';
  data: CampaignTexts;
}

export interface PromotionalBarMessage {
  message: string;
  backgroundColor: string;
  textColor: string;
  isShowDetail: boolean;
  isShowDetailText: string;
  /** "pagenavigation" makes it tappable. */
  detailClick: string;
  detailNaviagtion: BannerTarget;
}

export interface PromoPayload {
  type: 'CUSTOM_JSON';
  data: { promotions: PromotionalBarMessage[] };
}

/**
 * `type` singles out only `RECS`. The other two share 'CUSTOM_JSON', so tell them apart by their
 * data, for instance by whether `promotions` is present.
 */
export type DYPayload = RecsPayload | CustomPayload | PromoPayload;

/**
 * The type argument is a compile-time promise about the payload; nothing checks it at run time.
 */
export interface DYChoice<Payload extends DYPayload = DYPayload> {
  /** The campaign's id. */
  id: number | string;
  decisionId: string;
  variations: { id: number | string; payload: Payload }[];
}

export interface DYChooseResponse {
  cookies: { name: string; value: string }[];
  choices: DYChoice[];
}
