import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { radius, space } from '@/foundation/theme/tokens';
import { ProfileDropDown } from '@/Screens/Menu/profile/ProfileDropDown';
import { useProfile } from '@/Screens/Menu/profile/useProfile';
import type { PurchaseFeature } from '../purchaseFeatures';
import { AddressDetailsPage } from './AddressDetailsPage';
import { BillingAddressTitle } from './BillingAddressTitle';

export function ShippingDetailsPage({ feature }: { feature: PurchaseFeature }) {
  return (
    <AddressDetailsPage feature={feature} type="Shipping">
      <View style={styles.method}>
        <BillingAddressTitle
          title="Default Shipping Method"
          highlight={feature.help.shippingMethod}
        />
        <ShippingMethodField />
      </View>
    </AddressDetailsPage>
  );
}

function ShippingMethodField() {
  const { localize } = useLocalization();
  const { profile, hasFailed, reload, update } = useProfile();

  if (hasFailed) {
    return (
      <Button title="Reload Shipping Methods" variant="quiet" icon="refresh" onPress={reload} />
    );
  }
  if (!profile) {
    return (
      <Skeleton>
        <Bone height={48} radius={radius.md} />
      </Skeleton>
    );
  }
  return (
    <ProfileDropDown
      label={localize.profile.preferredShipping}
      choices={profile.shippingList}
      chosenId={profile.preferredShipping}
      onChoose={(preferredShipping) => update({ preferredShipping })}
    />
  );
}

const styles = StyleSheet.create({ method: { gap: space.lg, marginTop: space.sm } });
