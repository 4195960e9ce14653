import { useForm } from '@/components/fields/useForm';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { GiftCardRedeemRequest } from '@/foundation/records/wallet';
import { redeemGiftCardAction } from '@/state/actions/wallet';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { formErrors } from '@/state/outcome';
import { failureOf, redemptionFields } from './redemptionRules';

export function useRedemption() {
  const { giftCard } = useLocalization().localize;
  const dispatch = useAppDispatch();
  const { isInFront } = useNavigate();
  // From the store, so that a redemption from an earlier visit counts too.
  const busy = useAppSelector((state) => state.GiftCardReducer.onLoadRedeem);
  const form = useForm(redemptionFields(giftCard), undefined, { locked: busy });

  /** Not `useRequest`: the outcome is told even if the page has been left. */
  async function redeem(card: GiftCardRedeemRequest) {
    const outcome = await dispatch(redeemGiftCardAction(card));
    if (outcome.kind === 'dropped') return;
    const problem = failureOf(outcome);
    if (problem && isInFront()) {
      return form.setErrors(formErrors(outcome, 'giftcardnumber', problem));
    }
    showSnackbar(problem ?? giftCard.redeemGiftCardSuccess, { maxLines: 2 });
    if (!problem) form.reset();
  }

  function submit() {
    if (form.submit()) void redeem(form.values);
  }

  return { form: { ...form, submit }, busy };
}
