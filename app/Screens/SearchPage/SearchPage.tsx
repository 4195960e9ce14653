import { StyleSheet } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Screen } from '@/components/basics/Screen';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { SearchSuggestion } from '@/foundation/records/catalogue';
import { space } from '@/foundation/theme/tokens';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { Recommendations } from './Recommendations';
import { SearchBarWidget } from './SearchBarWidget';
import { RecentSearchWidget, SuggestSearchWidget } from './searchLists';
import { recentSearchesFor } from './searchRules';
import { useRecentSearches } from './useRecentSearches';
import { useSearch } from './useSearch';

export function SearchPage({ params }: ScreenProps<'Search'>) {
  const { push, goBack } = useNavigate();
  const search = useSearch();
  const recent = useRecentSearches();
  const recentShown = recentSearchesFor(search.text, recent.all);

  function openList({ suggestion, link }: SearchSuggestion) {
    push('ProductList', { title: suggestion, search: link });
  }

  return (
    <Screen
      header={
        <SearchBarWidget
          initialText={params.text}
          onPressBack={goBack}
          onValueHandle={search.change}
          handleSubmitKeyPress={search.submit}
          onVoiceSearchValue={search.submitSoon}
        />
      }
    >
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="always"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.blocks}
      >
        <RecentSearchWidget
          recentSearchData={recentShown}
          onPressRecentSearchItem={openList}
          clearRecentSearch={recent.clear}
        />
        {recentShown.length > 0 && <Divider />}
        {search.offers && (
          <SuggestSearchWidget
            searchTextValue={search.text}
            offers={search.offers}
            onPressSuggestSearchItem={(entry) => {
              void recent.remember(entry);
              openList(entry);
            }}
            onPressProductItemSearch={({ name, sku }) =>
              push('ProductDetail', { title: name, sku })
            }
          />
        )}
        <Recommendations />
      </KeyboardAwareScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ blocks: { gap: space.sm, paddingBottom: space.xl } });
