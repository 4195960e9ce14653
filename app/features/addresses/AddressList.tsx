import { SavedEntrySkeleton } from '@/components/choices/SavedEntryCard';
import { List } from '@/components/content/List';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import type { AddressItem } from '@/foundation/records/address';
import { addressCardProps, AddressCardWithButton } from './addressCards';
import type { AddressType } from './addressRules';
import type { AddressBook } from './useAddressBook';

interface AddressListProps {
  book: AddressBook;
  type: AddressType;
  onEdit: (address: AddressItem) => void;
}

/** The cards of one kind of address, or a skeleton until they have come. */
export function AddressList({ book, type, onEdit }: AddressListProps) {
  const addresses = book.addresses(type);
  useSpokenChanges(addresses && `${type} addresses: ${addresses.length}`);

  if (!addresses) return <SavedEntrySkeleton />;
  return (
    <List>
      {addresses.map((address, index) => (
        <AddressCardWithButton
          key={address.id ?? index}
          {...addressCardProps(address)}
          busy={book.busy && book.changing === address.id}
          disabled={book.busy}
          place={index}
          onPress={() => book.makeDefault(address, type)}
          onPressEditButton={() => {
            onEdit(address);
            // Another device may have changed it, and the form would change it back.
            book.reload();
          }}
          onPressRemoveButton={() => book.remove(address)}
        />
      ))}
    </List>
  );
}
