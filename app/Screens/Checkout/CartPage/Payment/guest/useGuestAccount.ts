import { useEffect, useState } from 'react';
import { matches, required, sameAs } from '@/components/fields/checks';
import { nameField } from '@/components/fields/nameField';
import { NEW_PASSWORD_INPUT, passwordChecks } from '@/components/fields/passwordRules';
import { useForm, type FieldRules } from '@/components/fields/useForm';
import { useDraft } from '@/foundation/drafts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { getguestEmail } from '@/foundation/storage/accessors';
import { asText } from '@/foundation/text';
import { Regex } from '@/foundation/validation/regex';
import { isAccountMandatory } from '../checkoutState';
import type { Checkout } from '../useCheckout';

export type GuestAccount = ReturnType<typeof useGuestAccount>;

type Name = 'firstName' | 'lastName' | 'password' | 'confirmPassword';

function useAccountForm(draft: string) {
  const { validation, ...texts } = useLocalization().localize.paymentOrder;
  const fields: Record<Name, FieldRules<Name>> = {
    firstName: nameField(texts.firstName, 'given-name', validation.emptyFirstName),
    lastName: nameField(texts.lastName, 'family-name', validation.emptyLastName),
    password: {
      label: texts.password,
      input: NEW_PASSWORD_INPUT,
      password: true,
      liveChecks: passwordChecks,
      checks: [
        required(validation.emptyPassword),
        ...passwordChecks,
        matches(Regex.regexPassword, validation.invalidPassword),
      ],
    },
    confirmPassword: {
      label: texts.confirmPassword,
      input: NEW_PASSWORD_INPUT,
      password: true,
      checks: [
        sameAs('password', validation.matchPassword),
        required(validation.emptyConfirmPassword),
      ],
    },
  };
  return useForm(fields, undefined, { draft });
}

/** A guest's e-mail address, and the account that the order is to open. */
export function useGuestAccount({ state, draft, update }: Checkout, hasGivenEmail: boolean) {
  const form = useAccountForm(draft);
  const [canadianResident, setCanadianResident] = useDraft(draft, 'isCanadaResident', false);
  const [guestCheckoutEmail, setGuestCheckoutEmail] = useState('');
  const { isLogin, isCreateAccount } = state;

  useEffect(() => {
    if (isLogin || !hasGivenEmail) return;
    void getguestEmail().then((email) => setGuestCheckoutEmail(asText(email)));
  }, [isLogin, hasGivenEmail]);

  function OnGuestCheckedPress() {
    setCanadianResident(false);
    update({ isCreateAccount: !isCreateAccount });
  }

  const { firstName, lastName, password } = form.values;
  const person = { firstName, lastName, password, isCanadaResident: canadianResident };
  return {
    guestCheckoutEmail,
    form,
    isCreateAccount,
    isMandatory: isAccountMandatory(state),
    OnGuestCheckedPress,
    canadianResident,
    toggleCanadianResident: () => setCanadianResident(!canadianResident),
    /** For the order, while an account is wanted. */
    register: isCreateAccount ? { ...person, email: guestCheckoutEmail } : undefined,
  };
}
