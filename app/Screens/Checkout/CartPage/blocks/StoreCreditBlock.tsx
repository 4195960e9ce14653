/*
 * Lets the customer put store credit towards the cart, showing the balance in the title row and
 * the amount already used under the field. The field and the button both need a balance that can
 * be spent, while `disabled` locks only the button. Focusing the field clears an earlier error.
 */
import { Block } from '@/components/content/Block';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount, toCents } from '@/foundation/money';
import { color } from '@/foundation/theme/tokens';
import { hasStoreCredit } from './cartFacts';
import { FieldWithButton } from './FieldWithButton';
import type { StoreCredit } from './useCartOptions';

export function StoreCreditBlock({
  cart,
  typed,
  setTyped,
  error,
  clearError,
  submit,
  pending,
  disabled,
}: StoreCredit & { disabled?: boolean }) {
  const texts = useLocalization().localize.fPCCart;
  // The limit is 100 cents: $0.99 keeps the field locked, $1.00 opens it. A missing cart counts as
  // no credit.
  const hasCredit = hasStoreCredit(cart);
  const balance = showAmount(cart?.storeCredit);
  // Compared in cents below, so a missing or zero amount shows no "applied" line.
  const used = cart?.storeCreditUsed;
  return (
    <Block title={texts.storeCredit} aside={balance && `${texts.creditAvailable} ${balance}`}>
      <FieldWithButton
        placeholder={texts.enterAmount}
        error={error}
        information={toCents(used) > 0 ? `${showAmount(used)} ${texts.storeCreditApplied}` : null}
        informationColor={color.success}
        onFocus={clearError}
        textInputConfiguration={{
          value: typed,
          editable: hasCredit,
          inputMode: 'decimal',
          onChangeText: setTyped,
        }}
        button={{
          title: texts.apply,
          label: `${texts.apply} ${texts.storeCredit}`,
          disabled: disabled || !hasCredit,
          busy: pending,
          onPress: () => void submit(),
        }}
      />
    </Block>
  );
}
