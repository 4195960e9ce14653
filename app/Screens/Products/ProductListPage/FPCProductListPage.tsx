/*
 * Lays out a product list page: the headers, a title and the list's body. The params go through
 * useOpening, and what it returns as opening decides everything below: sourceOf turns it into the
 * source of the list, or into nothing if it names none, and then a message takes the body's place.
 * The layout is kept here, above the body, so it outlasts the body's replacement.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PageTitle, UnseenPageTitle } from '@/components/basics/PageTitle';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { MenuSearchBarWidget } from '@/components/headers/MenuSearchBarWidget';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import type { Layout } from '@/features/product/productGrid';
import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { decodeLeniently } from '@/foundation/queries';
import { space } from '@/foundation/theme/tokens';
import { nameOf } from './listQuery';
import { sourceOf } from './listSource';
import { UnknownList } from './listStates';
import { ProductListBody } from './ProductListBody';
import { useCategoryName } from './useCategoryName';
import { useOpening } from './useOpening';

/** The products of a category, of a search text or of a web-shop address. */
export function FPCProductListPage({ params }: ScreenProps<'ProductList'>) {
  const { navigate, goBack } = useNavigate();
  const { opening, visit, cameByLink } = useOpening(params);
  const [layout, setLayout] = useState<Layout>('grid');
  const source = sourceOf(opening);
  // A title goes before the search text. Without one, 'nothing%20like%20it' becomes 'nothing like
  // it', and without a search this stays empty.
  const searched = opening.search && (opening.title || decodeLeniently(opening.search));

  // A new visit changes the body's key, which discards its state, so the choices of one list don't
  // leak into the next. The back arrow leads to the tabs after a link, and one page back
  // otherwise.
  return (
    <Screen
      header={
        <>
          <PromotionalBarWidget />
          <ProductHeaderWidget
            MarvixLogo
            wishlist
            cart
            onPressBack={cameByLink ? () => navigate('DrawerNavigation') : goBack}
          />
          <MenuSearchBarWidget searched={searched} />
          {source && <ListTitle opening={opening} link={nameOf(source).link} />}
        </>
      }
    >
      {source ? (
        <ProductListBody
          key={visit}
          source={source}
          params={opening}
          layout={layout}
          onChangeLayout={setLayout}
        />
      ) : (
        <UnknownList isPageTitle />
      )}
    </Screen>
  );
}

interface ListTitleProps {
  opening: ProductListParams;
  /** Of the category, if it is one. */
  link?: string;
}

/** The category's name. Other lists have a title for screen readers only. */
function ListTitle({ opening, link }: ListTitleProps) {
  // A title in the params makes the lookup needless, so no link is passed then.
  const category = useCategoryName(opening.title ? undefined : link);
  const title = opening.title || category.name;

  if (!title && !category.isLoading) {
    // In quotes, because a link may have brought the text.
    const search = opening.search && `Results for "${decodeLeniently(opening.search)}"`;
    return <UnseenPageTitle title={search || 'Products'} />;
  }
  // While the name loads, a plain Text with a single space holds the line, so the list doesn't
  // jump when the name comes. It turns into a PageTitle once there is something to read.
  const TitleText = title ? PageTitle : Text;
  return (
    <TitleText variant="title" numberOfLines={1} style={styles.title}>
      {title || ' '}
    </TitleText>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: space.lg, paddingBottom: space.sm },
});
