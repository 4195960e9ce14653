/*
 * Draws the gift choice on the payment page as one card: a radio that opens a message field with
 * Cancel and Save below it. The component keeps no message of its own. Text, error, saved value
 * and the actions come from `gift`, and `checkout` is read just for its busy flag, which disables
 * the buttons during other work. Collapsed, the card quotes a saved message; expanded, the field
 * takes the place of that quote.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { PrimaryMultilineTextInput } from '@/components/fields/textInputs';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { Checkout } from './useCheckout';
import { LONGEST_GIFT_MESSAGE, type GiftMessage } from './useGiftMessage';

/**
 * Shown below the field while `gift.text` is empty, and withdrawn as soon as there is some text.
 */
const NO_MESSAGE = 'Without a message, this order is not marked as a gift.';

/**
 * The field displays `gift.shown`, while the notice, the check icon and the buttons go by
 * `gift.text`, so the two must not be swapped. Save needs a text without an error. It is also
 * disabled while the checkout is busy, except when this very save is the work in progress: then
 * the button shows its busy state instead.
 */
export function GiftOption({ checkout, gift }: { checkout: Checkout; gift: GiftMessage }) {
  const texts = useLocalization().localize.paymentOrder;
  // State keeps the value of the first render, so this tells whether the option was already open
  // when the card was mounted. In that case the field does not take the focus; otherwise opening
  // it brings up the keyboard.
  const [wasOpen] = useState(gift.giftOptionExpanded);

  return (
    <Card style={styles.card}>
      <Choice
        kind="radio"
        label={texts.buyingForLovedOne}
        detail={texts.priceHiddenGiftReceipt}
        checked={gift.giftOptionExpanded}
        trailing={
          <View style={styles.emblem}>
            <Icon name="gift" size={20} tone="accent" />
          </View>
        }
        onPress={gift.expand}
      />
      {!gift.giftOptionExpanded && gift.saved ? (
        <Text tone="secondary" numberOfLines={2} style={styles.below}>
          {`“${gift.saved}”`}
        </Text>
      ) : null}
      {gift.giftOptionExpanded && (
        <View style={styles.below}>
          <Text variant="captionStrong">
            Gift Message{' '}
            <Text variant="caption" tone="secondary">
              (printed on a gift receipt)
            </Text>
          </Text>
          <PrimaryMultilineTextInput
            placeholder="Gift Message"
            error={gift.error}
            information={gift.text ? undefined : NO_MESSAGE}
            informationColor={color.secondary}
            textInputConfiguration={{
              value: gift.shown,
              // It opens below the option, which can be the last thing in view.
              autoFocus: !wasOpen,
              autoCapitalize: 'words',
              submitBehavior: 'blurAndSubmit',
              onSubmitEditing: Keyboard.dismiss,
              onChangeText: gift.setTyped,
            }}
          />
          <Text variant="caption" tone="secondary" align="right" tabular>
            {`${gift.text.length}/${LONGEST_GIFT_MESSAGE} words`}
          </Text>
          <View style={styles.buttons}>
            <Button
              title={texts.cancel}
              variant="quiet"
              size="medium"
              disabled={checkout.busy}
              onPress={gift.cancel}
            />
            <Button
              title={texts.saveGiftMessage}
              size="medium"
              icon={gift.text === gift.saved ? 'check' : undefined}
              busy={gift.isSaving}
              disabled={!gift.text || Boolean(gift.error) || (checkout.busy && !gift.isSaving)}
              style={styles.save}
              onPress={gift.save}
            />
          </View>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: space.sm, gap: space.xs },
  emblem: { padding: space.sm, borderRadius: radius.pill, backgroundColor: color.accentTint },
  below: { gap: space.sm, paddingBottom: space.sm },
  buttons: { flexDirection: 'row', gap: space.md },
  save: { flex: 1 },
});
