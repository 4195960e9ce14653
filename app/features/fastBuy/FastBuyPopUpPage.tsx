import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnnouncedText } from '@/components/basics/AnnouncedText';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { asText, joinPresent } from '@/foundation/text';
import { color, radius, space } from '@/foundation/theme/tokens';
import {
  asksHowToPay,
  singlePayLabel,
  stavioLabel,
  type EarlierOrder,
  type FastBuyItem,
  type PaymentChoice,
} from './fastBuyRules';

const TITLE = 'Select Payment Method';

const EARLIER = {
  unconfirmed:
    "We couldn't confirm your last order of this item. Please check your orders before you place another.",
  justPlaced: 'You have just ordered this item. To order it once more, choose how to pay.',
};

const AUTHORIZATION =
  'In order to use Stavio at the time of purchase, you have expressly authorized Marvix to successfully charge your card according to the equal installments assigned at the time of your order (plus S&H and taxes on the initial installment). You hereby authorize Marvix to contact you via electronic means including your wireless phone, email, text or landline phone associated to your account to communicate with you and or seek payment.';

interface Props {
  item: FastBuyItem;
  /** What has changed. */
  notice?: string;
  earlier?: EarlierOrder;
  onDone: (choice: PaymentChoice) => void;
  onClose: () => void;
}

/**
 * One payment or instalments? Open while it is mounted, so it always starts on one payment. After an
 * earlier order it starts on none: another one takes taps in two places, so nobody just taps on to it.
 */
export function FastBuyPopUpPage({ item, notice, earlier, onDone, onClose }: Props) {
  const { navigate } = useNavigate();
  const [chosen, choose] = useState<PaymentChoice | undefined>(earlier ? undefined : 'singlePay');
  const instalments = stavioLabel(item);
  const { quantity } = item.order;
  const productId = String(item.order.productId);
  const name = asText(item.name);
  // A live offer can be withdrawn while it is chosen.
  if (chosen === 'stavio' && instalments === undefined) choose('singlePay');

  const propsOf = (choice: PaymentChoice) => ({
    checked: choice === chosen,
    // Whoever taps on would choose one while the sheet is still moving.
    unasked: earlier !== undefined,
    detail: quantity > 1 ? `For ${quantity} items` : undefined,
    style: [styles.choice, choice === chosen && styles.chosen],
    onPress: () => choose(choice),
  });

  return (
    <Sheet
      open
      height="auto"
      title={TITLE}
      label={joinPresent([TITLE, name], ', ')}
      onClose={onClose}
      footer={
        <Button
          title={earlier ? 'Place Order Again' : 'Done'}
          pays
          unasked={Boolean(notice)}
          actsOn={{ id: productId, item: productId, price: item.price }}
          disabled={!chosen}
          onPress={() => chosen && onDone(chosen)}
        />
      }
    >
      {/* On TV, another item may have taken its place on the page beneath. */}
      {name !== '' && <Text>{name}</Text>}
      {item.destination ? <Text tone="secondary">{item.destination}</Text> : null}
      {earlier && (
        <View style={styles.doubt}>
          <Icon name="alert" size={20} tone="danger" />
          <AnnouncedText style={styles.words}>{EARLIER[earlier]}</AnnouncedText>
          <Button
            title="My Orders"
            variant="link"
            size="small"
            onPress={() => navigate('OrderHistory')}
          />
        </View>
      )}
      {notice ? <AnnouncedText>{notice}</AnnouncedText> : null}
      <View role="radiogroup" aria-label={TITLE} style={styles.group}>
        <Choice kind="radio" label={singlePayLabel(item)} {...propsOf('singlePay')} />
        {instalments !== undefined && (
          <Choice
            kind="radio"
            label={instalments}
            trailing={
              <Text variant="bodyStrong" tone="accent">
                Stavio
              </Text>
            }
            {...propsOf('stavio')}
          />
        )}
      </View>
      {asksHowToPay(item) && (
        <View style={styles.group}>
          <Text role="heading" variant="bodyStrong">
            Stavio Authorization
          </Text>
          <Text variant="caption" tone="secondary">
            {AUTHORIZATION}
          </Text>
          <Text variant="caption" tone="secondary">
            *First payment includes shipping and taxes
          </Text>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  group: { gap: space.sm },
  doubt: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  words: { flex: 1 },
  choice: {
    minHeight: 56,
    paddingHorizontal: space.lg,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.lg,
  },
  chosen: { borderColor: color.ink },
});
