import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Screen } from '@/components/basics/Screen';
import { isTab } from '@/foundation/navigation/places';
import type { RouteName } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';

/** Stands in for a screen, and is never a dead end. */
export function PlainPage({ children }: { children: ReactNode }) {
  const name = useRoute().name as RouteName;
  const { goBack, openDrawer } = useNavigate();
  const isFirstOfTab = isTab(name) || name === 'HomeAuctions';

  const wayOut = isFirstOfTab ? (
    <IconButton icon="menu" label="Menu" onPress={openDrawer} style={styles.wayOut} />
  ) : (
    <IconButton icon="back" label="Back" onPress={goBack} style={styles.wayOut} />
  );

  return (
    <Screen header={wayOut} aboveTabs={isFirstOfTab}>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({ wayOut: { margin: space.xs } });
