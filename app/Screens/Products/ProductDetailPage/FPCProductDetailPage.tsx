/*
 * Puts the product page together: header, buy buttons, the scrolling sections, and the loader and
 * sheets that lie over them. Scrolling is set up first and handed to useProductPage, which holds
 * the record, the picks and whatever is under way. Until there is a product to show, a skeleton, a
 * failure with a retry, or a notice that it can't be found takes the place of the sections.
 */
import { ScrollView, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { FailedState, NotFoundState } from '@/components/content/EmptyState';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { BackInStockNotice } from '@/features/backInStock/BackInStockNotice';
import { FastBuySheets } from '@/features/fastBuy/FastBuySheets';
import { ProductSkeleton } from '@/features/productDetails/ProductSkeleton';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { ActionBar } from './Components/ActionBar';
import { ProductSections } from './ProductSections';
import { useProductPage, type ProductPage } from './useProductPage';
import { useScrolling } from './useScrolling';
import { useWayBack } from './useWayBack';

/** Starts afresh with another product: nothing picked or under way carries over. */
export function FPCProductDetailPage({ params }: ScreenProps<'ProductDetail'>) {
  // A new route with the same sku keeps the mounted page with its picks, and only hands it the new
  // params.
  return <PageOfProduct key={params.sku} params={params} />;
}

function PageOfProduct({ params }: ScreenProps<'ProductDetail'>) {
  const { scrollView, viewportProps, content, details, sizeRow, scroll } = useScrolling();
  const goBack = useWayBack();
  const page = useProductPage(params, scroll);

  // A product already on show keeps its buttons, even if a later request finds it missing.
  const isMissing = !page.shown && page.problem === 'missing';

  const header = (
    <>
      <PromotionalBarWidget />
      <ProductHeaderWidget MarvixLogo search wishlist cart onPressBack={goBack} />
    </>
  );

  // Loader and sheets stand outside the choice between sections and placeholder, so they stay
  // mounted when one replaces the other.
  return (
    <Screen
      header={header}
      footer={!isMissing && <ActionBar page={page} namesChoice={details.isPast} />}
    >
      {page.shown ? (
        <ScrollView
          ref={scrollView}
          bounces={false}
          showsVerticalScrollIndicator={false}
          {...viewportProps}
        >
          <View ref={content} collapsable={false}>
            <ProductSections
              page={page}
              shown={page.shown}
              details={details.edge}
              sizeRow={sizeRow}
            />
          </View>
        </ScrollView>
      ) : (
        <NoProductYet page={page} />
      )}
      <PrimaryLoader visible={page.isBusy} />
      <FastBuySheets {...page.fastBuy} />
      <BackInStockNotice {...page.backInStock} />
    </Screen>
  );
}

/**
 * The missing product is handled first, because it is a problem too and would otherwise offer a
 * retry.
 */
function NoProductYet({ page }: { page: ProductPage }) {
  if (page.problem === 'missing') return <NotFoundState title="We couldn't find this product" />;
  return page.problem ? <FailedState onRetry={page.controls.reload} /> : <ProductSkeleton />;
}
