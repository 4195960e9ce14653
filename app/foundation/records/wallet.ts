import type { Amount } from './common';

/** A brand as the cart and the wallet spell it. */
export type CardTypeCode = 'Visa' | 'Master Card' | 'Amex' | 'Discover';

/** A brand as an order spells it. */
export type CardBrand = 'Visa' | 'Mastercard' | 'American-express' | 'Discover';

export interface SavedCard {
  cardId: string;
  paymentId: string;
  tokenId: string;
  cardTypeCode: CardTypeCode;
  /** Masked. */
  cardNumber: string;
  nameOnCard: string;
  expiryMonth: string;
  expiryYear: string;
  isDefault: boolean;
  img?: string;
}

export interface WalletData {
  cards: SavedCard[];
}

export interface CardInfo<Brand = CardBrand> {
  /** Absent or empty for other brands. */
  type?: Brand | '';
  cvv: string;
  expirationMonth: string;
  expirationYear: string;
  name: string;
  cardNumber: string;
}

export interface CardAddBody {
  type: 'CREDIT_CARD';
  cardInfo: CardInfo<CardTypeCode>;
  isDefault: boolean;
}

export interface CardEditRequest {
  type: string;
  expiryMonth: string;
  expiryYear: string;
  name: string;
  tokenId: string;
  paymentId: string;
  cardId: string;
  isDefault: boolean;
}

/** The list comes inside a second envelope. */
export interface UpdateCardData {
  cards: { data: WalletData };
}

export interface DefaultCardRequest {
  cardId: string;
}

export interface DeleteCardRequest {
  isDefault: boolean;
  /** The card's `paymentId`. */
  paymentInstrumentId: string;
}

/** The balance is the response's `data` itself. */
export type StoreCreditData = Amount;

export interface GiftCardRedeemRequest {
  giftcardnumber: string;
  giftcardpin: string;
}
