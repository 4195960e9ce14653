import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { List } from '@/components/content/List';
import { Backdrop } from '@/components/overlays/Backdrop';
import { SearchField } from '@/components/search/SearchField';
import { SuggestionRow } from '@/components/search/SuggestionRow';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import type { SearchSuggestion } from '@/foundation/records/catalogue';
import { countOf } from '@/foundation/text';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { watchFocusLeave } from '@/platform/focus';
import { leavesLowWindow } from '@/platform/lowWindow';
import { useAuctionSuggestSearchQuery } from '@/services/auctionCache/auctionApi';
import { AuctionSuggestSearchAPIAction } from '@/state/actions/search';
import { useRequest } from '@/state/useRequest';
import { useIsCachedPage } from '../usesRequestCache';
import { useAuctionSearch } from './useAuctionSearch';

interface SearchBarProps {
  /** Receives the chosen text. Without it, the bar opens the search results. */
  getSearchSelectedParams?: (text: string) => void;
}

/** A failed request shows nothing: the shopper goes on typing. */
function useSuggestions(text: string) {
  const isCached = useIsCachedPage();
  const { data: cached } = useAuctionSuggestSearchQuery(
    { keyword: text },
    { skip: !isCached || text === '' },
  );
  const { send, reset, result, failure } = useRequest(AuctionSuggestSearchAPIAction);
  useEffect(() => {
    if (isCached || text === '') reset();
    else void send(text);
  }, [isCached, text, send, reset]);

  const response = isCached ? cached : !failure && result;
  return response ? textsOf(response.data?.suggestions) : [];
}

const textsOf = (suggestions: (SearchSuggestion | string)[] | null | undefined) =>
  (suggestions ?? []).flatMap(
    (entry) => (typeof entry === 'string' ? entry : entry.suggestion) || [],
  );

/** Put it last in the page's header. */
export function AuctionSearchBarWidget({ getSearchSelectedParams }: SearchBarProps) {
  const search = useAuctionSearch(getSearchSelectedParams);
  const suggestions = useSuggestions(search.text);
  const { height } = useWindowDimensions();
  const isEmpty = search.text === '';
  const bar = useRef<ViewInstance>(null);
  const close = useEffectEvent(search.close);
  useEffect(
    () => (search.isOpen ? watchFocusLeave(bar.current, () => close()) : undefined),
    [search.isOpen],
  );
  const entries = isEmpty ? search.recent : suggestions;
  const hasFound = search.isOpen && !isEmpty && suggestions.length > 0;
  useAnnouncement(hasFound ? countOf(suggestions.length, 'suggestion') : undefined);

  return (
    <View ref={bar} style={styles.bar} {...leavesLowWindow}>
      <SearchField
        placeholder="Search on $1 Auctions"
        autoCapitalize="none"
        returnKeyType="search"
        value={search.text}
        voice={search.voice}
        onFocus={search.open}
        onChangeText={search.type}
        onSubmitEditing={() => search.choose(search.text.trim())}
        onPressClear={() => search.type('')}
      />
      {search.isOpen && (
        <View style={[styles.below, { height }]}>
          <Backdrop onPress={search.close} />
          <ScrollView keyboardShouldPersistTaps="always" style={styles.list}>
            <List>
              {entries.map((entry, place) => (
                <SuggestionRow
                  key={place}
                  icon={isEmpty ? 'history' : 'search'}
                  text={entry}
                  onPress={() => search.choose(entry)}
                />
              ))}
            </List>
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
