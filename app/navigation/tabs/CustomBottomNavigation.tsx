import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions, getFocusedRouteNameFromRoute, type Route } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { KeepClear } from '@/components/overlays/KeepClear';
import type { AuctionRoutes, TabRoutes } from '@/foundation/navigation/routes';
import { color, size } from '@/foundation/theme/tokens';
import { useIsKeyboardUp } from '@/platform/keyboard';
import { leavesLowWindow } from '@/platform/lowWindow';
import { TabButton } from './TabButton';

const PAGES_WITHOUT_BAR: (keyof AuctionRoutes)[] = [
  'ZAAuctionsPDP',
  'ZAAuctionAutoPay',
  'ZAAuctionsBidHistory',
];

const hidesBar = (tab?: Route<string>) =>
  tab?.name === 'Auctions' &&
  PAGES_WITHOUT_BAR.some((page) => page === getFocusedRouteNameFromRoute(tab));

export function CustomBottomNavigation({ state, navigation, insets }: BottomTabBarProps) {
  const isKeyboardUp = useIsKeyboardUp();
  const chosenTab = state.routes[state.index];
  if (isKeyboardUp || hidesBar(chosenTab)) return null;

  function press(tab: Route<string>) {
    const event = navigation.emit({ type: 'tabPress', target: tab.key, canPreventDefault: true });
    if (tab === chosenTab || event.defaultPrevented) return;
    navigation.dispatch(CommonActions.navigate(tab.name, undefined, { merge: true }));
  }

  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom }]} {...leavesLowWindow}>
      <KeepClear />
      <View role="tablist" style={styles.tabs}>
        {state.routes.map((tab) => (
          <TabButton
            key={tab.name}
            name={tab.name as keyof TabRoutes}
            isChosen={tab === chosenTab}
            onPress={() => press(tab)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: color.surface, borderTopWidth: 1, borderTopColor: color.line },
  tabs: { flexDirection: 'row', width: '100%', maxWidth: size.page, alignSelf: 'center' },
});
