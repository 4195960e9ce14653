import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { AddressItem } from '@/foundation/records/address';
import { joinPresent } from '@/foundation/text';

export const nameLine = ({ firstName, lastName }: AddressItem) =>
  joinPresent([firstName, lastName]);

export function addressLine({ line1, line2, region, town, country, postalCode }: AddressItem) {
  const parts = [line1, line2, region?.isocode, town, country?.name, postalCode];
  return joinPresent(parts.filter((part) => part !== 'null'));
}

/** What stands under an address's name. */
export function AddressText({ address }: { address: AddressItem }) {
  const texts = useLocalization().localize.paymentOrder;
  return (
    <>
      <Text tone="secondary">{addressLine(address)}</Text>
      {address.phone ? (
        <Text tone="secondary">{`${texts.mobileNumber}: ${address.phone}`}</Text>
      ) : null}
    </>
  );
}
