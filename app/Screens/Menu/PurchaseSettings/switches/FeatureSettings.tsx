import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Switch } from '@/components/choices/Switch';
import { FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { Tag } from '@/components/content/Tag';
import { useFurtherTries } from '@/components/fields/useFurtherTries';
import { useAnnouncement, useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { PurchaseFeature } from '../purchaseFeatures';
import { DetailCardView, StepNote, UnlockFastBuyContent } from './settingsCards';
import type { FeatureSwitch } from './useFeatureSwitch';
import { useUnlockTexts } from './useUnlockTexts';

const PREREQUISITES = [
  { title: 'Shipping Details', flag: 'isShippingAddressSelected', page: 'shipping' },
  { title: 'Billing Details', flag: 'isBillingAddressSelected', page: 'billing' },
  { title: 'Payment Method', flag: 'isPaymentMethodSelected', page: 'payment' },
] as const;

interface FeatureSettingsProps {
  feature: PurchaseFeature;
  featureSwitch: FeatureSwitch;
}

/** The body of both settings pages: the switch and what it needs. */
export function FeatureSettings({ feature, featureSwitch }: FeatureSettingsProps) {
  const { navigate } = useNavigate();
  const unlockTexts = useUnlockTexts(feature);
  const { status, isOn, wasTriedInVain, failed, reload } = featureSwitch;
  const invitation = `To enable ${feature.name}, fill the below details.`;
  const problem = wasTriedInVain ? invitation : undefined;
  // Otherwise only a colour tells why the switch has turned back.
  useAnnouncement(problem, useFurtherTries(problem));

  if (failed) return <FailedState onRetry={reload} />;
  if (!status) return <SettingsSkeleton />;
  return (
    <>
      <StatusRow feature={feature} featureSwitch={featureSwitch} />
      {PREREQUISITES.every(({ flag }) => status[flag] === false) && (
        <StepNote text={invitation} isUrgent={wasTriedInVain} />
      )}
      {isOn === false && <UnlockFastBuyContent {...unlockTexts} />}
      <View style={styles.cards}>
        {PREREQUISITES.map(({ title, flag, page }) => (
          <DetailCardView
            key={page}
            title={title}
            notFilled={status[flag] !== true}
            isUrgent={wasTriedInVain}
            textMessage={`Fill ${title} to proceed further`}
            onPress={() => navigate(feature.routes[page])}
          />
        ))}
      </View>
    </>
  );
}

function StatusRow({ feature, featureSwitch }: FeatureSettingsProps) {
  const { busy, toggle } = featureSwitch;
  const isOn = featureSwitch.isOn === true;
  const state = isOn ? 'Enabled' : 'Disabled';
  useSpokenChanges(`${feature.name}: ${state}`);

  return (
    <Card style={styles.status}>
      <View style={styles.emblem}>
        <Icon name={feature.icon} size={22} tone="accent" />
      </View>
      <View style={styles.name}>
        <Text variant="bodyStrong">{feature.name}</Text>
        <Tag title={state} look={isOn ? 'success' : 'neutral'} />
      </View>
      <Switch label={feature.name} value={isOn} disabled={busy} onChange={toggle} />
    </Card>
  );
}

function SettingsSkeleton() {
  return (
    <Skeleton style={styles.cards}>
      <Bone height={72} style={styles.statusBone} />
      {PREREQUISITES.map(({ page }) => (
        <Bone key={page} height={56} />
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.sm },
  status: { flexDirection: 'row', alignItems: 'center' },
  emblem: { padding: space.sm, borderRadius: radius.pill, backgroundColor: color.accentTint },
  cards: { gap: space.md },
  statusBone: { marginBottom: space.xs },
});
