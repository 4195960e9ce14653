import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { TabRoutes } from '@/foundation/navigation/routes';
import { color, radius, space } from '@/foundation/theme/tokens';

const TABS: Record<keyof TabRoutes, { label: string; icon: IconName }> = {
  Home: { label: 'Home', icon: 'home' },
  Categories: { label: 'Categories', icon: 'grid' },
  LiveTVShow: { label: 'Live TV', icon: 'tv' },
  Auctions: { label: 'Auctions', icon: 'gavel' },
  Stream: { label: 'Stream', icon: 'live' },
};

type Props = { name: keyof TabRoutes; isChosen: boolean; onPress: () => void };

export function TabButton({ name, isChosen, onPress }: Props) {
  const { label, icon } = TABS[name];
  const tone = isChosen ? 'ink' : 'secondary';

  return (
    <Touchable
      role="tab"
      label={label}
      aria-selected={isChosen}
      onPress={onPress}
      style={styles.tab}
    >
      <View style={[styles.dash, isChosen && styles.chosenDash]} />
      <View style={[styles.icon, !isChosen && styles.quietIcon]}>
        <Icon name={icon} tone={tone} strokeWidth={isChosen ? 2.1 : 1.6} />
      </View>
      <Text variant="fine" tone={tone} align="center" numberOfLines={1}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', paddingBottom: space.sm },
  dash: {
    width: 40,
    height: 4,
    marginBottom: space.xxs,
    borderBottomLeftRadius: radius.md,
    borderBottomRightRadius: radius.md,
  },
  chosenDash: { backgroundColor: color.ink },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  quietIcon: { opacity: 0.8 },
});
