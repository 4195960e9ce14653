import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { AuctionRoutes } from '@/foundation/navigation/routes';
import { pagesOf, type RouteTable, STACK_OPTIONS } from '@/navigation/routes/routeTable';
import * as screens from '@/navigation/routes/screens';
import { menuFirst } from './menuFirst';

const Stack = createNativeStackNavigator();

// The account pages have no gate here: the landing page offers them to customers only.
const PAGES = pagesOf({
  HomeAuctions: { screen: screens.ZAPage },
  ZAAuctionsPDP: { screen: screens.ZelvaAuctionProductDetailPage },
  ZAAuctionsWatchList: { screen: screens.ZelvaAuctionWatchListPage },
  ZAAuctionsFavourite: { screen: screens.ZelvaAuctionFavouritePage },
  ZAAuctionsBidHistory: { screen: screens.ZelvaAuctionBidHistoryPage },
  ZAAuctionAutoPay: { screen: screens.AutoPayPage },
  auctionsSearch: { screen: screens.ZelvaAuctionSearchResult },
  auctionsCategory: { screen: screens.ZelvaAuctionCategoryResult },
} satisfies RouteTable<AuctionRoutes>);

/** The stack inside the Auctions tab. */
export function AuctionTabNavigator() {
  return (
    <Stack.Navigator screenOptions={STACK_OPTIONS} UNSTABLE_router={menuFirst}>
      {PAGES.map((page) => (
        <Stack.Screen key={page.name} {...page} />
      ))}
    </Stack.Navigator>
  );
}
