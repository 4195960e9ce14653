import { StyleSheet } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Block } from '@/components/content/Block';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

/** Draws nothing without an address. */
export function GuestEmailContainerWidgetComponent(props: { providedGuestEmail: string }) {
  const texts = useLocalization().localize.paymentOrder;
  if (props.providedGuestEmail === '') return null;
  return (
    <Block title={texts.guestEmail}>
      <Card style={styles.card}>
        <Icon name="mail" size={20} tone="secondary" />
        <Text style={styles.email}>{props.providedGuestEmail}</Text>
      </Card>
    </Block>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', paddingVertical: space.md },
  email: { flex: 1 },
});
