import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Backdrop } from '@/components/overlays/Backdrop';
import { SearchField } from '@/components/search/SearchField';
import { SuggestionRow } from '@/components/search/SuggestionRow';
import type { SearchSuggestion } from '@/foundation/records/catalogue';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { useAuctionSuggestSearchQuery } from '@/services/auctionCache/auctionApi';
import { AuctionSuggestSearchAPIAction } from '@/state/actions/search';
import { useRequest } from '@/state/useRequest';
import { useAuctionSearch, type AuctionSearch } from './useAuctionSearch';

interface SearchBarProps {
  /** Receives the chosen text. Without it, the bar opens the search results. */
  getSearchSelectedParams?: (text: string) => void;
}

/** The bar of the lists that load through the request cache. Put it last in the page's header. */
export function ZASearchBarComponent({ getSearchSelectedParams }: SearchBarProps) {
  const search = useAuctionSearch(getSearchSelectedParams);
  const { text } = search;
  const { data: response } = useAuctionSuggestSearchQuery({ keyword: text }, { skip: text === '' });
  return (
    <SearchBar
      search={search}
      suggestions={response?.data?.suggestions}
      onSubmit={() => search.choose(text.trim())}
    />
  );
}

/** The bar of the other auction pages. Put it last in the page's header. */
export function AuctionSearchBarWidget({ getSearchSelectedParams }: SearchBarProps) {
  const search = useAuctionSearch(getSearchSelectedParams);
  const { text } = search;
  const { send, reset, result, failure } = useRequest(AuctionSuggestSearchAPIAction);

  useEffect(() => {
    if (text === '') reset();
    else void send(text);
  }, [text, send, reset]);

  return (
    <SearchBar
      search={search}
      suggestions={failure ? undefined : result?.data?.suggestions}
      onSubmit={() => search.choose(text)}
    />
  );
}

interface BarProps {
  search: AuctionSearch;
  suggestions?: (SearchSuggestion | string)[] | null;
  onSubmit: () => void;
}

const textsOf = (suggestions: BarProps['suggestions']) =>
  (suggestions ?? []).flatMap(
    (entry) => (typeof entry === 'string' ? entry : entry.suggestion) || [],
  );

function SearchBar({ search, suggestions, onSubmit }: BarProps) {
  const { height } = useWindowDimensions();
  const isEmpty = search.text === '';
  const entries = isEmpty ? search.recent : textsOf(suggestions);

  return (
    <View style={styles.bar}>
      <SearchField
        placeholder="Search on $1 Auctions"
        autoCapitalize="none"
        returnKeyType="search"
        value={search.text}
        voice={search.voice}
        onFocus={search.open}
        onChangeText={search.type}
        onSubmitEditing={onSubmit}
        onPressClear={() => search.type('')}
      />
      {search.isOpen && (
        <View style={[styles.below, { height }]}>
          <Backdrop onPress={search.close} />
          <ScrollView keyboardShouldPersistTaps="always" style={styles.list}>
            {entries.map((entry, place) => (
              <SuggestionRow
                key={place}
                icon={isEmpty ? 'history' : 'search'}
                text={entry}
                onPress={() => search.choose(entry)}
              />
            ))}
          </ScrollView>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    paddingHorizontal: space.lg,
    paddingTop: space.xxs,
    paddingBottom: space.sm,
  },
  below: { position: 'absolute', top: space.xxs + size.touch + space.sm, left: 0, right: 0 },
  list: {
    flexGrow: 0,
    maxHeight: 5 * size.touch,
    borderBottomLeftRadius: radius.lg,
    borderBottomRightRadius: radius.lg,
    backgroundColor: color.surface,
  },
});
