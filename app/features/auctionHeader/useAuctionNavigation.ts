import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { AppLinks } from '@/foundation/constants/retailer';
import type { AuctionPayNowParams } from '@/foundation/navigation/params/auctions';
import type { AuctionRoutes, Destination, RootRoutes } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { AuctionTab } from './auctionTabs';

/** The route under which the root stack holds each page of the Auctions tab. */
const ROOT_ROUTES = {
  ZAAuctionsPDP: 'ZelvaAuctionProductDetail',
  ZAAuctionsWatchList: 'AuctionWatchListPage',
  ZAAuctionsFavourite: 'ZAAuctionsFavouritePage',
  ZAAuctionsBidHistory: 'BidHistoryPage',
  ZAAuctionAutoPay: 'AutoPay',
  auctionsSearch: 'ZelvaAuctionSearchResult',
  auctionsCategory: 'ZelvaAuctionCategoryResult',
} satisfies Record<Exclude<keyof AuctionRoutes, 'HomeAuctions'>, keyof RootRoutes>;

type AuctionPage = Extract<Destination, [name: keyof typeof ROOT_ROUTES, params?: unknown]>;

const TAB_PAGES = {
  'Watch List': 'ZAAuctionsWatchList',
  'Bid History': 'ZAAuctionsBidHistory',
  Favorites: 'ZAAuctionsFavourite',
  'Auto Pay': 'ZAAuctionAutoPay',
} as const;

/**
 * Opens auction pages, named as in the Auctions tab, in the stack of the current screen. From a
 * root route `useNavigate` would switch to the tab, and going back would not return.
 */
export function useAuctionNavigation() {
  const navigation = useNavigation();
  const { navigate, push } = useNavigate();
  const routeNames: string[] = navigation.getState()?.routeNames ?? [];
  const isInTab = routeNames.includes('HomeAuctions');

  function pushPage(...[name, params]: AuctionPage) {
    Keyboard.dismiss();
    push(...([isInTab ? name : ROOT_ROUTES[name], params] as Destination));
  }

  function openTab({ name }: AuctionTab) {
    if (name === 'Pay Now') navigate('Cart', { screen: 'auction' });
    else if (name === 'How It Works') {
      navigate('StaticWeb', { title: 'Auction Help', link: AppLinks.auctionHelp });
    } else pushPage(TAB_PAGES[name]);
  }

  function payFor(sku: string) {
    Keyboard.dismiss();
    const params: AuctionPayNowParams = { cartType: 'auction', sku, screen: 'ZelvaAuction' };
    navigate('PaymentOrder', params);
  }

  return {
    isInTab,
    push: pushPage,
    openTab,
    payFor,
    showAllAuctions: () => navigate('HomeAuctions'),
  };
}
