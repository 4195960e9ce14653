import { matches } from '@/components/fields/checks';
import type { FieldRules } from '@/components/fields/useForm';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { Dictionary } from '@/foundation/localization/dictionary';
import type { GiftCardRedeemRequest } from '@/foundation/records/wallet';
import type { Failure, Refused, Success } from '@/state/outcome';

type Field = keyof GiftCardRedeemRequest;
type Redemption = 'REDEEM_GIFT_CARD_METHOD';

const DIGITS = /^\d+$/;

const ungrouped = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '');

export function redemptionFields(texts: Dictionary['giftCard']): Record<Field, FieldRules<Field>> {
  const { validation } = texts;
  const input = { secret: true, autoCapitalize: 'none', autoCorrect: false } as const;
  return {
    giftcardnumber: {
      label: texts.redeemGiftCardNumberPlaceholder,
      input,
      format: ungrouped,
      checks: [
        matches(/^.{16,20}$/, validation.giftCardNumberLength),
        matches(DIGITS, validation.giftCardNumberRequired),
      ],
    },
    giftcardpin: {
      label: texts.redeemGiftCardPinPlaceholder,
      input,
      format: ungrouped,
      checks: [
        matches(/^.{8}$/, validation.giftCardPinLength),
        matches(DIGITS, validation.giftCardPinRequired),
      ],
    },
  };
}

/** Why the card was not redeemed; nothing if it was. */
export function failureOf(
  outcome: Success<Redemption> | Refused<Redemption> | Failure<Redemption>,
) {
  if (outcome.kind === 'success') return undefined;
  // Any 2xx means redeemed, although the client takes only a 200 for a success.
  const { kind, httpStatus = 0, message, reason } = outcome;
  if (kind === 'refused') return message;
  const isRedeemed = httpStatus > 200 && httpStatus < 300;
  return isRedeemed ? undefined : (reason ?? AlertMessage.RedemptionUnconfirmed);
}
