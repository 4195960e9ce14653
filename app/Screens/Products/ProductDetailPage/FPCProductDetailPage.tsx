import { useRef } from 'react';
import { ScrollView, useWindowDimensions, type ScrollViewInstance } from 'react-native';
import { BackInStockNotice } from '@/components/backInStock/BackInStockNotice';
import { Screen } from '@/components/basics/Screen';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { FastBuySheets } from '@/components/fastBuy/FastBuySheets';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { ActionBar } from './Components/ActionBar';
import { ProductSkeleton } from './Components/ProductSkeleton';
import { ProductSections } from './ProductSections';
import { useProductPage, type ProductPage } from './useProductPage';
import { useWayBack } from './useWayBack';

/** A route that is given another `sku` starts afresh: nothing picked or under way carries over. */
export function FPCProductDetailPage({ params }: ScreenProps<'ProductDetail'>) {
  return <PageOfProduct key={params.sku} params={params} />;
}

function PageOfProduct({ params }: ScreenProps<'ProductDetail'>) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const { height } = useWindowDimensions();
  const goBack = useWayBack(params);
  const page = useProductPage(params.sku, {
    toTop: () => scrollView.current?.scrollTo({ y: 0, animated: true }),
    toSizes: () => scrollView.current?.scrollTo({ y: height / 2, animated: true }),
  });

  const header = (
    <>
      <PromotionalBarWidget />
      <ProductHeaderWidget
        MarvixLogo
        search
        wishlist
        cart
        onPressBack={goBack}
        onPressCart={() => page.sku && page.controls.open(page.sku)}
      />
    </>
  );

  return (
    <Screen header={header} footer={<ActionBar page={page} />}>
      {page.shown ? (
        <ScrollView ref={scrollView} bounces={false} showsVerticalScrollIndicator={false}>
          <ProductSections page={page} shown={page.shown} />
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

function NoProductYet({ page }: { page: ProductPage }) {
  if (!page.sku) return <EmptyState icon="gem" title="We couldn't find this product" />;
  return page.hasFailed ? <FailedState onRetry={page.controls.reload} /> : <ProductSkeleton />;
}
