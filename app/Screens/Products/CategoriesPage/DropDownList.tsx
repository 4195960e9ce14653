/*
 * Draws the panel that unfolds under a category: a "Shop All" row first, then its entries. An
 * entry without children leads straight to its product list, while one with children becomes an
 * accordion around `SubCategoriesDropDown`. Each path ends in 'ProductList' with a title and a
 * link, which `listOf` takes from the node, except for the "Shop All" row.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Divider } from '@/components/basics/Divider';
import { Icon } from '@/components/basics/Icon';
import { Accordion } from '@/components/content/Accordion';
import { List } from '@/components/content/List';
import { ListRow } from '@/components/content/ListRow';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { CategoryNode } from '@/foundation/records/catalogue';
import { joinPresent } from '@/foundation/text';
import { entrance } from '@/foundation/theme/motion';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { childrenOf, listOf } from './categoryNodes';

/** What a top-level category holds. One of its entries is open at a time. */
export function DropDownList({ category }: { category: CategoryNode }) {
  const { navigate } = useNavigate();
  // The position of the open entry, or undefined when all are closed. Opening another overwrites
  // the number, which closes the one before. Compare it with `===` and not by truthiness, since
  // the first entry is 0.
  const [openPlace, setOpenPlace] = useState<number>();
  // 'Rings' gives "Shop All Rings", which serves as the row's text and as the title of the list it
  // opens. The link is still that of the category itself.
  const shopAll = joinPresent(['Shop All', category.name]);

  return (
    <Animated.View style={[styles.panel, entrance('drop')]}>
      <ListRow
        title={shopAll}
        titleVariant="bodyStrong"
        tone="link"
        trailing={<Icon name="forward" size={18} tone="link" />}
        onPress={() => navigate('ProductList', { title: shopAll, link: category.link })}
      />
      <List>
        {childrenOf(category).map((child, place) => (
          <View key={place}>
            <Divider />
            {childrenOf(child).length === 0 ? (
              <ListRow
                title={child.name}
                trailing={null}
                onPress={() => navigate('ProductList', listOf(child))}
              />
            ) : (
              <Accordion
                title={child.name}
                titleVariant={place === openPlace ? 'bodyStrong' : 'body'}
                open={place === openPlace}
                contentStyle={styles.opened}
                onToggle={(open) => setOpenPlace(open ? place : undefined)}
              >
                <SubCategoriesDropDown subCategories={childrenOf(child)} />
              </Accordion>
            )}
          </View>
        ))}
      </List>
    </Animated.View>
  );
}

/** The third level. Deeper ones are not shown: their products are in its lists. */
function SubCategoriesDropDown({ subCategories }: { subCategories: CategoryNode[] }) {
  // Takes the children and not their parent, and keeps no state, as nothing unfolds below this
  // level.
  const { navigate } = useNavigate();
  // Only rows of this level send `screen: 'Categories'` along; the levels above pass just a title
  // and a link. An entry with children leaves `trailing` to `ListRow`, while a leaf sets it to
  // null. Both open a list when pressed.
  return (
    <List>
      {subCategories.map((category, place) => (
        <ListRow
          key={place}
          title={category.name}
          tone="secondary"
          trailing={childrenOf(category).length > 0 ? undefined : null}
          style={styles.subCategory}
          onPress={() => navigate('ProductList', { ...listOf(category), screen: 'Categories' })}
        />
      ))}
    </List>
  );
}

/**
 * `overflow` clips the rows to the panel's rounded corners. `opened` drops the side padding so
 * that the rows inside span the full width, and `subCategory` then indents their text by itself.
 */
const styles = StyleSheet.create({
  panel: {
    marginBottom: space.lg,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.lg,
    backgroundColor: color.page,
  },
  opened: { paddingHorizontal: 0, paddingBottom: space.sm },
  subCategory: { minHeight: size.touch, paddingLeft: space.xxl },
});
