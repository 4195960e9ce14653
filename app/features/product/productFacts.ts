/* What a card or a page says about a product. Any field may be missing from a record. */
import { showAmount, toCents } from '@/foundation/money';
import type { ProductPrice, StavioInfo } from '@/foundation/records/catalogue';
import type { Amount, SwatchImages } from '@/foundation/records/common';

type Loose<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export type Priced = Loose<{
  price: Loose<Omit<ProductPrice, 'sale'> & { sale: Loose<ProductPrice['sale']> }>;
  isClearance: boolean;
  stavio: StavioInfo;
}>;

export type Flagged = Loose<{ isClearance: boolean; badge: string }>;

/** "$19.50", or nothing for an amount that is not above zero. */
export const priceText = (amount?: Amount | null) =>
  toCents(amount) > 0 ? showAmount(amount) : undefined;

/** The figure alone: its label ends in the "$". */
export const retailValueOf = ({ price }: Priced) => priceText(price?.original)?.slice(1);

/** Only a clearance item has one. */
export const wasPriceOf = ({ price, isClearance }: Priced) =>
  isClearance === true ? priceText(price?.sale?.preSaleValue) : undefined;

/** Lists send the saving as a number, which a card shows as "35%". */
export function listedSavingOf({ price }: Priced) {
  const percent = price?.sale?.savedPercentage;
  return Number(percent) > 0 ? `${percent}%` : undefined;
}

/** The product detail sends the saving as a ready text. */
export function detailedSavingOf({ price }: Priced) {
  const text = price?.sale?.savedPercentage;
  return typeof text === 'string' && text !== '' ? text : undefined;
}

/** "4 X $17.50*" */
export function instalmentsText(stavio?: StavioInfo | null) {
  if (!stavio || !(stavio.count > 0) || stavio.status === false) return undefined;
  const instalment = priceText(stavio.price);
  return instalment && `${stavio.count} X ${instalment}*`;
}

export const badgeOf = ({ badge }: Flagged) => (badge && badge !== 'Null' ? badge : undefined);

export const mainPictureOf = ({ images }: Loose<{ images: Loose<SwatchImages> }>) =>
  images?.swatch?.[0]?.url;
