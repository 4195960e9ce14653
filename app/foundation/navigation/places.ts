/* Where a route lies among the navigators, so that nobody else has to know. */
import { CommonActions, type InitialState, StackActions } from '@react-navigation/native';
import type { AuctionRoutes, Place, RootRoutes, RouteName, TabRoutes } from './routes';

const TABS: Record<keyof TabRoutes, true> = {
  Home: true,
  Categories: true,
  LiveTVShow: true,
  Auctions: true,
  Stream: true,
};

const AUCTION_PAGES: Record<keyof AuctionRoutes, true> = {
  HomeAuctions: true,
  ZAAuctionsPDP: true,
  ZAAuctionsWatchList: true,
  ZAAuctionsFavourite: true,
  ZAAuctionsBidHistory: true,
  ZAAuctionAutoPay: true,
  auctionsSearch: true,
  auctionsCategory: true,
};

/** Each shows one thing of many, so that several can be open. All other pages stand only once. */
const STACKED: Partial<Record<RouteName, true>> = {
  ProductList: true,
  SearchProductList: true,
  ProductDetail: true,
  ProductReviewRating: true,
  ProductQuestionAnswer: true,
  WriteAReview: true,
  StaticWeb: true,
  ZAAuctionsPDP: true,
  ZelvaAuctionProductDetail: true,
};

export const isStacked = (name: RouteName) => name in STACKED;

export const isTab = (name: RouteName) => name in TABS;

export const isAuctionPage = (name: RouteName) => name in AUCTION_PAGES;

function within(parent: string, { name, params }: Place<string>, more?: object): Place<string> {
  return { name: parent, params: { screen: name, params, pop: true, ...more } };
}

/** The route of the root stack that leads to a place. "Stream" means the tab. */
function fromRoot(place: Place): Place<string> {
  if (isAuctionPage(place.name)) {
    // `initial: false` keeps the landing page beneath, so that there is a way back.
    return fromRoot({ ...within('Auctions', place, { initial: false }), name: 'Auctions' });
  }
  if (isTab(place.name)) return within('DrawerNavigation', within('BottomNavigation', place));
  return place;
}

/**
 * Goes to a place from anywhere, returning to a page of that name if the stack holds one.
 * The parameters are always a new record: that tells a page that it was asked for again.
 */
export function actionToReach({ name, params }: Place) {
  const route = fromRoot({ name, params: { ...params } });
  return CommonActions.navigate(route.name, route.params, { pop: true });
}

const OUTSIDE_TABS: Partial<Record<RouteName, keyof RootRoutes>> = {
  LiveTVShow: 'LiveTV',
  auctionsCategory: 'ZelvaAuctionCategoryResult',
};

/** The page of the root stack that shows the same as a page of the tabs, if there is one. */
export const outsideTabs = ({ name, params }: Place): Place => ({
  name: OUTSIDE_TABS[name] ?? name,
  params,
});

/** Opens a place over all open pages, which may be half filled in. Only a tab closes them. */
export function actionToStack(place: Place) {
  const { name, params } = fromRoot(place);
  return name === 'DrawerNavigation' ? actionToReach(place) : StackActions.push(name, params);
}

const FIRST_PAGES = ['DrawerNavigation', 'Walkthrough'] as const;

export type FirstPage = (typeof FIRST_PAGES)[number];

/** A whole new navigation state that shows a place, with a first page beneath it. */
export function stateShowing(place: Place, beneath: FirstPage = 'DrawerNavigation') {
  const route = fromRoot(place);
  const standsAlone = FIRST_PAGES.some((name) => name === route.name);
  const routes = standsAlone ? [route] : [{ name: beneath }, route];
  return { index: routes.length - 1, routes } satisfies InitialState;
}
