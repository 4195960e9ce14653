import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { List } from '@/components/content/List';
import { Picture } from '@/components/media/Picture';
import { SearchRow, SuggestionRow } from '@/components/search/SuggestionRow';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import type {
  SearchSuggestion,
  SuggestedProduct,
  SuggestSearchResult,
} from '@/foundation/records/catalogue';
import { countOf } from '@/foundation/text';
import { radius, size, space } from '@/foundation/theme/tokens';

const RECENT_SHOWN = 5;

interface RecentSearchWidgetProps {
  /** Oldest first. */
  recentSearchData: SearchSuggestion[];
  onPressRecentSearchItem: (entry: SearchSuggestion) => void;
  clearRecentSearch: () => void;
}

export function RecentSearchWidget({
  recentSearchData,
  onPressRecentSearchItem,
  clearRecentSearch,
}: RecentSearchWidgetProps) {
  const texts = useLocalization().localize.search;
  if (recentSearchData.length === 0) return null;

  return (
    <View>
      <Heading title={texts.recentSearches}>
        <Button title={texts.clear} variant="link" size="small" onPress={clearRecentSearch} />
      </Heading>
      <List>
        {recentSearchData.slice(-RECENT_SHOWN).map((entry, place) => (
          <SuggestionRow
            key={place}
            icon="history"
            text={entry.suggestion}
            onPress={() => onPressRecentSearchItem(entry)}
          />
        ))}
      </List>
    </View>
  );
}

interface SuggestSearchWidgetProps {
  searchTextValue: string;
  offers: SuggestSearchResult;
  onPressSuggestSearchItem: (entry: SearchSuggestion) => void;
  onPressProductItemSearch: (hit: SuggestedProduct) => void;
}

export function SuggestSearchWidget({
  searchTextValue,
  offers: { suggestions, products },
  onPressSuggestSearchItem,
  onPressProductItemSearch,
}: SuggestSearchWidgetProps) {
  const count = suggestions.length + products.length;
  const isTyped = searchTextValue.length > 1;
  useAnnouncement(isTyped ? countOf(count, 'suggestion') : undefined);
  if (count === 0) {
    return isTyped ? (
      <Text tone="secondary" align="center" style={styles.nothing}>
        Sorry, No Search Data Available
      </Text>
    ) : null;
  }

  return (
    <View>
      <Heading title="Search Suggestions" />
      <List>
        {suggestions.map((entry, place) => (
          <SuggestionRow
            key={place}
            icon="search"
            text={entry.suggestion}
            onPress={() => onPressSuggestSearchItem(entry)}
          />
        ))}
        {products.map((hit, place) => (
          <SearchRow key={place} onPress={() => onPressProductItemSearch(hit)}>
            <Picture uri={hit.image} width={36} radius={radius.sm} />
            <Text numberOfLines={2} style={styles.grows}>
              {hit.name}
            </Text>
            <Text variant="bodyStrong">{showAmount(hit.price)}</Text>
          </SearchRow>
        ))}
      </List>
    </View>
  );
}

function Heading({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.heading}>
      <Text role="heading" variant="subtitle" style={styles.grows}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  grows: { flex: 1 },
  nothing: { padding: space.xl },
});
