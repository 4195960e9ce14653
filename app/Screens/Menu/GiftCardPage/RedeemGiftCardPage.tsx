import GiftCard from '@/assets/illustrations/gift-card.svg';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { Notice } from '@/components/content/Notice';
import { FieldError } from '@/components/fields/FieldError';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { GiftPicture } from './GiftPicture';
import { useRedemption } from './useRedemption';

export function RedeemGiftCardPage() {
  const { giftCard } = useLocalization().localize;
  const { goBack, navigate } = useNavigate();
  const { form, busy } = useRedemption();

  return (
    <Screen
      scroll
      narrow
      header={
        <ProductHeaderWidget
          title={giftCard.redeemGiftCardPageTitle}
          isHomeApi={false}
          onPressBack={goBack}
        />
      }
      footer={
        <Button
          title={giftCard.redeemGiftCardCheckBalanceTitle}
          variant="quiet"
          iconEnd="forward"
          onPress={() => navigate('Store Credit')}
        />
      }
    >
      <GiftPicture>
        <GiftCard />
      </GiftPicture>
      <Notice title={giftCard.redeemGiftCardPageHeading} />
      <PrimaryTextInput {...form.field('giftcardnumber')} />
      <PrimaryTextInput {...form.field('giftcardpin')} />
      <FieldError error={form.errors.form} />
      <Button
        title={giftCard.redeemGiftCardButtonTitle}
        disabled={!form.isFilled}
        busy={busy}
        onPress={form.submit}
      />
    </Screen>
  );
}
