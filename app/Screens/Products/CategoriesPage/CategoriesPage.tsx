/*
 * Shows the top-level categories in rows of three and, under the row of the chosen one, a panel
 * with what it holds. `useCategoryTree` supplies the tree; until there is one, the page shows a
 * skeleton or, after a failure, a retry. `CategoryGrid` keeps the chosen name, and presses on the
 * cards come back to its `choose`. The row that opens reports its new layout, which `useReveal`
 * uses to scroll it into view.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { MenuSearchBarWidget } from '@/components/headers/MenuSearchBarWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { CategoryNode } from '@/foundation/records/catalogue';
import { space } from '@/foundation/theme/tokens';
import { CategoriesListCard } from './CategoriesListCard';
import { childrenOf, listOf } from './categoryNodes';
import { DropDownList } from './DropDownList';
import { useCategoryTree } from './useCategoryTree';
import { useReveal } from './useReveal';

/**
 * The length sets how many cards share a row, and the values serve as keys. The skeleton uses it
 * for its rows too, which makes nine tiles.
 */
const COLUMNS = [0, 1, 2];

/**
 * Seven categories give ceil(7 / 3) = 3 rows, the last with a single card. An empty list gives no
 * rows.
 */
const rowsOf = (categories: CategoryNode[]) =>
  Array.from({ length: Math.ceil(categories.length / COLUMNS.length) }, (_, row) =>
    categories.slice(row * COLUMNS.length, (row + 1) * COLUMNS.length),
  );

/** The tab that shows the category tree. */
export function CategoriesPage() {
  // A tree wins over a failure: when a later request fails, the categories already there stay on
  // show. An empty list counts as a tree as well, and gives an empty grid.
  const { categories, hasFailed, reload } = useCategoryTree();

  return (
    <Screen
      aboveTabs
      header={
        <>
          <PromotionalBarWidget />
          <MenuHeader wishlist cart />
          <MenuSearchBarWidget />
        </>
      }
    >
      {categories && <CategoryGrid categories={categories} />}
      {!categories && (hasFailed ? <FailedState onRetry={reload} /> : <GridSkeleton />)}
    </Screen>
  );
}

function CategoryGrid({ categories }: { categories: CategoryNode[] }) {
  const { navigate } = useNavigate();
  // Held as a name and not as a node, so it still matches after a new request has brought new
  // objects.
  const [selectedName, setSelectedName] = useState<string>();
  const { scrollProps, reveal } = useReveal();
  // Nothing happens on arrival. The returned function is the clean-up, which closes the panel when
  // the page is left.
  useOnFocus(() => () => setSelectedName(undefined));

  function choose(category: CategoryNode) {
    // A leaf has nothing to unfold, so it clears the selection and goes to its product list. Any
    // other category opens, or closes if it was the open one.
    const isLeaf = childrenOf(category).length === 0;
    setSelectedName(isLeaf || category.name === selectedName ? undefined : category.name);
    if (isLeaf) navigate('ProductList', listOf(category));
  }

  return (
    <ScrollView
      {...scrollProps}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.grid}
    >
      {rowsOf(categories).map((row, place) => {
        // Undefined in a row that doesn't hold the chosen category; such a row draws no panel and
        // ignores its layout events.
        const selected = row.find(({ name }) => name === selectedName);
        // Cells without a category are still drawn, so a lone card in the last row keeps a third
        // of the width. The panel is keyed by name: moving from one category to another in the
        // same row mounts a new panel, and no entry stays open from the one before.
        return (
          <View key={place} onLayout={(event) => selected && reveal(event.nativeEvent.layout)}>
            <View style={styles.row}>
              {COLUMNS.map((column) => (
                <View key={column} style={styles.cell}>
                  {row[column] && (
                    <CategoriesListCard
                      category={row[column]}
                      isSelected={row[column] === selected}
                      onPress={choose}
                    />
                  )}
                </View>
              ))}
            </View>
            {selected && <DropDownList key={selected.name} category={selected} />}
          </View>
        );
      })}
    </ScrollView>
  );
}

/**
 * Uses the grid's own `grid`, `row` and `cell` styles, so the bones stand where the cards will.
 */
function GridSkeleton() {
  return (
    <Skeleton style={styles.grid}>
      {COLUMNS.map((row) => (
        <View key={row} style={styles.row}>
          {COLUMNS.map((column) => (
            <View key={column} style={[styles.cell, styles.bones]}>
              <Bone aspectRatio={1} width="100%" />
              <Bone width="60%" />
            </View>
          ))}
        </View>
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: space.lg, paddingTop: space.xs, paddingBottom: space.xl },
  row: { flexDirection: 'row', gap: space.md },
  cell: { flex: 1 },
  bones: { alignItems: 'center', gap: space.md, paddingBottom: space.xl },
});
