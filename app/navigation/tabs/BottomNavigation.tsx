import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { useRef } from 'react';
import { AppConfiguration } from '@/foundation/configuration';
import { recentlyOnAirFilterData } from '@/foundation/constants/recentlyOnAir';
import type { TabRoutes } from '@/foundation/navigation/routes';
import { pageOf } from '@/navigation/routes/routeTable';
import * as screens from '@/navigation/routes/screens';
import { AuctionTabNavigator } from './AuctionTabNavigator';
import { CustomBottomNavigation } from './CustomBottomNavigation';
import { endingAuctionsOnLeaving } from './tabRouter';

const Tabs = createBottomTabNavigator();

const Home = pageOf<TabRoutes['Home']>({ screen: screens.HomePage, title: 'Home' });
const Categories = pageOf<TabRoutes['Categories']>({
  screen: screens.CategoriesPage,
  title: 'Categories',
});
const LiveTV = pageOf<TabRoutes['LiveTVShow']>({ screen: screens.LiveTVPage });
const Stream = pageOf<TabRoutes['Stream']>({ screen: screens.LiveStreaming, title: 'Stream' });

const LIVE_TV_PARAMS = { filter: recentlyOnAirFilterData[0] };

const STREAM_PARAMS = {
  title: 'LiveStreaming',
  link: `${AppConfiguration.deepLinkBseUrl}/LiveStreaming`,
};

const startAfreshAtAuctions = () => CommonActions.reset({ routes: [{ name: 'Auctions' }] });

/** The five tabs. A repeated press on Auctions makes them all anew. */
export function BottomNavigation() {
  const wasAuctionsPressed = useRef(false);
  const forgetAuctionsPress = {
    tabPress() {
      wasAuctionsPressed.current = false;
    },
  };

  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      UNSTABLE_router={endingAuctionsOnLeaving}
      tabBar={(props) => <CustomBottomNavigation {...props} />}
    >
      <Tabs.Screen name="Home" component={Home} listeners={forgetAuctionsPress} />
      <Tabs.Screen name="Categories" component={Categories} listeners={forgetAuctionsPress} />
      <Tabs.Screen name="LiveTVShow" component={LiveTV} initialParams={LIVE_TV_PARAMS} />
      <Tabs.Screen
        name="Auctions"
        component={AuctionTabNavigator}
        listeners={({ navigation }) => ({
          tabPress() {
            if (wasAuctionsPressed.current) navigation.dispatch(startAfreshAtAuctions());
            wasAuctionsPressed.current = true;
          },
        })}
      />
      <Tabs.Screen
        name="Stream"
        component={Stream}
        initialParams={STREAM_PARAMS}
        listeners={forgetAuctionsPress}
      />
    </Tabs.Navigator>
  );
}
