import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { DeliveryEstimate } from '@/foundation/records/product';
import { space } from '@/foundation/theme/tokens';

export function ProductEstimateDetailWidget({ details }: { details?: Partial<DeliveryEstimate> }) {
  const { estDelivery } = useLocalization().localize.fPCProductDetail;
  if (!details || Object.keys(details).length === 0) return null;
  const { notes, estimatedDate, location } = details;

  return (
    <Card style={styles.card}>
      <Icon name="truck" />
      <View style={styles.words}>
        <Text>
          {`${notes ?? ''} | ${estDelivery} `}
          <Text variant="bodyStrong">{estimatedDate}</Text>
        </Text>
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
