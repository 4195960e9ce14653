import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/components/basics/iconPaths';
import { PageTitle } from '@/components/basics/PageTitle';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Notice } from '@/components/content/Notice';
import { MenuBackButton } from '@/components/headers/plainHeaders';
import { space } from '@/foundation/theme/tokens';

interface Props {
  icon: IconName;
  heading: string;
  lead: ReactNode;
  onPressBack: () => void;
  children: ReactNode;
}

/** The frame of the two pages that recover a password or PIN. */
export function RecoveryPage({ icon, heading, lead, onPressBack, children }: Props) {
  return (
    <Screen scroll narrow header={<MenuBackButton onPressBack={onPressBack} />}>
      <View style={styles.top}>
        <Notice icon={icon} />
        <PageTitle variant="headline" align="center">
          {heading}
        </PageTitle>
        <Text tone="secondary" align="center">
          {lead}
        </Text>
      </View>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({ top: { gap: space.sm, marginBottom: space.sm } });
