/*
 * Shows when and where a product will be delivered, on a card with a truck. Notes, date and
 * location can each be missing: what is present is shown, and with none of them there is no card.
 * The notes and the label of the date run into the date itself, which is set in bold, and the
 * location stands below as a caption.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { DeliveryEstimate } from '@/foundation/records/product';
import { asText, joinPresent } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';

/** A date moves to the next line as a whole. */
const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');

export function ProductEstimateDetailWidget({ details }: { details?: Partial<DeliveryEstimate> }) {
  const { estDelivery } = useLocalization().localize.fPCProductDetail;
  const { notes, estimatedDate, location } = details ?? {};
  if (!notes && !estimatedDate && !location) return null;
  // The label brings its own closing space, as the bold date follows directly. Without a date it
  // becomes an empty string, so that no label stands alone.
  const lead = joinPresent([notes, estimatedDate ? `${estDelivery} ` : ''], ' | ');

  return (
    <Card style={styles.card}>
      <Icon name="truck" />
      <View style={styles.words}>
        {lead ? (
          <Text>
            {lead}
            <Text variant="bodyStrong">{unbroken(asText(estimatedDate))}</Text>
          </Text>
        ) : null}
        {location ? (
          <Text variant="caption" tone="secondary">
            {location}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', marginHorizontal: space.lg },
  words: { flex: 1, gap: space.xxs },
});
