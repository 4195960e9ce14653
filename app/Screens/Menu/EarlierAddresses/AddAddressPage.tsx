/*
 * Puts the address form on a scrolling screen, with the title and both flags taken from the
 * route's parameters. It passes the form no submit callback, so a valid submit has no effect
 * beyond the check.
 */
import { Screen } from '@/components/basics/Screen';
import { BackHeader } from '@/components/headers/plainHeaders';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { AddAddressForm } from './AddAddressForm';

/** The earlier address form. It checks what was entered and saves nothing. */
export function AddAddressPage({ params }: ScreenProps<'AddAddress'>) {
  const { goBack } = useNavigate();
  return (
    <Screen scroll narrow header={<BackHeader title={params.pageTitle} onBackPress={goBack} />}>
      <AddAddressForm
        isBillingAddress={params.isBillingAddress}
        isNewAddress={params.isNewAddress}
      />
    </Screen>
  );
}
