/*
 * Lets the customer enter a promo code, or take off the one that is applied. One button serves
 * both cases, and the field is locked while a code is applied. The sheet with the coupon's message
 * opens and closes through `appliedSheet`, and its button closes it too.
 */
import { Block } from '@/components/content/Block';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { CartOfferAppliedWidget } from './CartOfferAppliedWidget';
import { FieldWithButton } from './FieldWithButton';
import type { PromoCode } from './useCartOptions';

export function PromoCodeBlock({
  code,
  error,
  isApplied,
  setTyped,
  submit,
  pending,
  appliedSheet,
  disabled,
}: PromoCode & { disabled?: boolean }) {
  const texts = useLocalization().localize.fPCCart;
  // Only the wording changes here: `submit` gets no argument, so it has to tell applying from
  // removing by itself.
  const action = isApplied ? texts.remove : texts.apply;
  return (
    <Block title={texts.promoCode}>
      <FieldWithButton
        placeholder={texts.enterPromoCode}
        error={error}
        textInputConfiguration={{
          value: code ?? '',
          editable: !isApplied,
          autoCapitalize: 'none',
          autoCorrect: false,
          onChangeText: setTyped,
        }}
        button={{
          title: action,
          label: `${action} ${texts.promoCode}`,
          disabled: disabled || (!isApplied && code === undefined),
          busy: pending,
          // `void` drops the promise, so the press handler returns nothing to wait for.
          onPress: () => void submit(),
        }}
      />
      <Sheet label={texts.promoCode} open={appliedSheet.isOpen} onClose={appliedSheet.close}>
        <CartOfferAppliedWidget
          couponMessageData={appliedSheet.subject}
          onPressOffersAppliedYAY={appliedSheet.close}
        />
      </Sheet>
    </Block>
  );
}
