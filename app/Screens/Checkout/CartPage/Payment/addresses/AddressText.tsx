import { Text } from '@/components/basics/Text';
import { addressLines } from '@/features/addresses/addressRules';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { AddressItem } from '@/foundation/records/address';
import { joinPresent } from '@/foundation/text';

export const nameLine = ({ firstName, lastName }: AddressItem) =>
  joinPresent([firstName, lastName]);

/** What stands under an address's name. */
export function AddressText({ address }: { address: AddressItem }) {
  const texts = useLocalization().localize.paymentOrder;
  return (
    <>
      <Text tone="secondary">{addressLines(address).join('\n')}</Text>
      {address.phone ? (
        <Text tone="secondary">{`${texts.mobileNumber}: ${address.phone}`}</Text>
      ) : null}
    </>
  );
}
