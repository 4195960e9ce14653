import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { Sheet } from '@/components/overlays/Sheet';
import type { AddressType } from '@/features/addresses/addressRules';
import { useAddressBook } from '@/features/addresses/useAddressBook';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';
import { CartAddressListAPIAction } from '@/state/actions/cart';
import { AddressText, nameLine } from './AddressText';

interface SavedAddressWidgetProps {
  type: AddressType;
  onPressDone: () => void;
  onClose: () => void;
}

/** The sheet in which a tap makes a saved address the default. Mount it for one opening. */
export function SavedAddressWidget({ type, onPressDone, onClose }: SavedAddressWidgetProps) {
  const texts = useLocalization().localize.paymentOrder;
  const book = useAddressBook({ listAction: CartAddressListAPIAction });
  const addresses = book.addresses(type);
  const selectedId = book.changing ?? addresses?.find(({ isDefault }) => isDefault === true)?.id;

  return (
    <Sheet
      open
      title={`Saved ${type} Addresses`}
      closeOnDragDown={!book.busy}
      footer={
        <Button
          title={texts.done}
          variant={selectedId ? 'primary' : 'quiet'}
          busy={book.busy}
          onPress={onPressDone}
        />
      }
      // Closing reloads the cart, which has to wait for the new default.
      onClose={() => book.busy || onClose()}
    >
      {book.failed && <FailedState illustration={null} onRetry={book.reload} />}
      {!addresses && !book.failed && (
        <Skeleton style={styles.list}>
          <Bone height={100} />
          <Bone height={100} />
        </Skeleton>
      )}
      {addresses && (
        <Text tone="secondary">
          {`Your choice becomes your default ${type.toLowerCase()} address, also for Fast Buy and Auto Pay.`}
        </Text>
      )}
      <View role="radiogroup" style={styles.list}>
        {addresses?.map((address) => (
          <Touchable
            key={address.id}
            role="radio"
            aria-checked={address.id === selectedId}
            disabled={book.busy}
            style={[styles.row, address.id === selectedId && styles.selected]}
            onPress={() => book.makeDefault(address, type)}
          >
            <View style={styles.words}>
              <Text variant="subtitle">{nameLine(address)}</Text>
              <AddressText address={address} />
            </View>
            {address.id === book.changing ? (
              <ActivityIndicator aria-hidden color={color.ink} />
            ) : (
              <ChoiceMark kind="radio" checked={address.id === selectedId} />
            )}
          </Touchable>
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.md },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: space.md,
    padding: space.lg,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.lg,
  },
  selected: { borderColor: color.ink },
  words: { flex: 1, gap: space.xxs },
});
