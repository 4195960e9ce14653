/*
 * Lays out the page that the auction lists share: header, search bar, list with tabs, sort and
 * filter controls, an empty state and a footer for reporting an issue. The caller owns the data:
 * `list` brings the query, the content and the calls that show or refresh it. A changed sort or
 * filter goes from the controls to `list.show`, and the new query and content come back through
 * the props. `Card` and `banners` pass straight through to the list.
 */
import { StyleSheet } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { ListRow } from '@/components/content/ListRow';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { IssueReportSheet } from '@/components/support/IssueReportSheet';
import { TabButtData } from '@/features/auctionHeader/auctionTabs';
import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';
import { AppConfiguration } from '@/foundation/configuration';
import type { AuctionListParams } from '@/foundation/navigation/params/auctions';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius, space } from '@/foundation/theme/tokens';
import { AuctionSearchBarWidget } from '../search/AuctionSearchBarWidget';
import { AuctionList, type AuctionListProps } from './AuctionList';
import { rowsBefore, type ListContent, type ListQuery } from './listQuery';
import { SortFilterButtonComponent } from './SortFilterButtonComponent';
import type { NumberedPages } from './useNumberedPages';

/**
 * Sliced once outside the component, so each render hands the list the same array.
 */
const PINNED_TABS = TabButtData.slice(0, 3);

interface ResultsPageProps extends Pick<AuctionListProps, 'Card' | 'banners'> {
  list: NumberedPages<ListQuery, ListContent>;
  title: string;
  /** Receives the text of a search. Without it, the search opens a page of its own. */
  onSearch?: (text: string) => void;
  /** Where the page was opened from. */
  origin?: Pick<AuctionListParams, 'screen' | 'cartType'>;
  /**
   * Runs along with the list's own refresh, for whatever else the page has loaded, such as
   * banners.
   */
  onRefresh?: () => void;
  /**
   * Called at the press, before the report sheet opens.
   */
  onReportIssue?: () => void;
}

/** The frame of every list of running auctions: all of them, a category or a search. */
export function ResultsPage({
  list,
  title,
  onSearch,
  origin,
  onRefresh,
  onReportIssue,
  ...listProps
}: ResultsPageProps) {
  const { navigate, goBack } = useNavigate();
  const { isInTab } = useAuctionNavigation();
  const { query, content } = list;

  // A page opened from the cart returns to the cart, with the `cartType` it came with. With
  // another origin, or none, it just goes back.
  function leave() {
    if (origin?.screen !== 'Cart') goBack();
    else navigate('Cart', { screen: 'ZelvaAuction', cartType: origin.cartType });
  }

  function refresh() {
    list.refresh();
    onRefresh?.();
  }

  // `place` stays undefined until there is content, because the row offset is worked out from the
  // loaded rows. On page 1 with 60 rows of 132 it is 60 before and 132 in total.
  return (
    <Screen
      aboveTabs={isInTab}
      header={
        <>
          <PromotionalBarWidget />
          <ProductHeaderWidget title={title} wishlist cart onPressBack={leave} />
          <AuctionSearchBarWidget getSearchSelectedParams={onSearch} />
        </>
      }
    >
      <AuctionList
        {...listProps}
        list={list}
        tabs={TabButtData}
        pinnedTabs={PINNED_TABS}
        controls={
          <SortFilterButtonComponent query={query} content={content} onChange={list.show} />
        }
        empty={<NoData />}
        footer={<HotjarAuctionBanner onPressHotjar={onReportIssue} />}
        place={content && { rowsBefore: rowsBefore(query.page, content), total: content.total }}
        onRefresh={refresh}
      />
    </Screen>
  );
}

/**
 * The button leads to all auctions instead of clearing the query, so it also helps where a
 * category or link is what finds nothing.
 */
function NoData() {
  const { showAllAuctions } = useAuctionNavigation();
  return (
    <EmptyState icon="gavel" title="No items available">
      <Button title="Show All $1 Auction" onPress={showAllAuctions} />
    </EmptyState>
  );
}

function HotjarAuctionBanner({ onPressHotjar }: { onPressHotjar?: () => void }) {
  const survey = useSheet();

  function openSurvey() {
    onPressHotjar?.();
    survey.open();
  }

  return (
    <>
      <ListRow icon="settings" title="Report an Issue" style={styles.report} onPress={openSurvey} />
      <IssueReportSheet
        open={survey.isOpen}
        hotJarURL={AppConfiguration.auctionSurveyURL}
        onClose={survey.close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  report: { marginHorizontal: space.lg, borderRadius: radius.md, backgroundColor: color.fill },
});
