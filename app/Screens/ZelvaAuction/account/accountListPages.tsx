/* The watch list and the favourites: one design with two sources and two cards. */
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { AuctionHeaderWidget } from '@/features/auctionHeader/AuctionHeaderWidget';
import { tabsWithout } from '@/features/auctionHeader/auctionTabs';
import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { AuctionWatchListEntry } from '@/foundation/records/auction';
import { ZAFavouritesProductListAction, ZAWatchListAction } from '@/state/actions/auctions';
import { useRequest } from '@/state/useRequest';
import { AuctionFavouriteCard, AuctionWatchListCard } from '../cards/listCards';
import { AuctionList } from '../lists/AuctionList';
import { pageContentOf } from '../lists/listQuery';
import { dataOf } from '../lists/listSources';
import {
  useNumberedPages,
  type FetchPage,
  type PageContent,
  type Paged,
} from '../lists/useNumberedPages';
import { AuctionSearchBarWidget } from '../search/AuctionSearchBarWidget';

type Props = ScreenProps<'ZAAuctionsWatchList'>;

export function ZelvaAuctionWatchListPage({ params }: Props) {
  const { send } = useRequest(ZAWatchListAction);

  async function fetchPage({ page }: Paged) {
    const data = dataOf(await send({ page }));
    return data && pageContentOf(data.watchlist, data.totalPages);
  }

  return <AccountListPage name="Watch List" params={params} fetchPage={fetchPage} />;
}

export function ZelvaAuctionFavouritePage({ params }: Props) {
  const { send } = useRequest(ZAFavouritesProductListAction);
  const filter = params.searchValue && `categoryname=${params.searchValue}`;

  async function fetchPage({ page }: Paged) {
    const data = dataOf(await send({ page, filter }));
    return data && pageContentOf(data.products, data.totalPages);
  }

  return <AccountListPage name="Favorites" params={params} fetchPage={fetchPage} />;
}

const LISTS = {
  'Watch List': { Card: AuctionWatchListCard, icon: 'eye', empty: 'No watchlist items available' },
  Favorites: { Card: AuctionFavouriteCard, icon: 'heart', empty: 'No Favorite items available' },
} as const;

interface AccountListProps extends Props {
  name: keyof typeof LISTS;
  fetchPage: FetchPage<Paged, PageContent<AuctionWatchListEntry>>;
}

function AccountListPage({ name, params, fetchPage }: AccountListProps) {
  const { Card, icon, empty } = LISTS[name];
  const { showAllAuctions, isInTab } = useAuctionNavigation();
  const list = useNumberedPages({
    fetchPage,
    start: { page: 0 },
    listId: params.searchValue,
    isPersonal: true,
  });
  useOnWake(list.reload);

  return (
    <Screen
      aboveTabs={isInTab}
      header={
        <>
          <PromotionalBarWidget />
          <AuctionHeaderWidget title={params.title || name} />
          <AuctionSearchBarWidget />
        </>
      }
    >
      <AuctionList
        list={list}
        Card={Card}
        tabs={tabsWithout(name)}
        empty={
          <EmptyState icon={icon} title={empty}>
            <Button title="Bid Now" onPress={showAllAuctions} />
          </EmptyState>
        }
        onRefresh={() => list.refresh()}
      />
    </Screen>
  );
}
