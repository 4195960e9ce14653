/*
 * Draws the cart screen with its two tabs, fixed price and auction, and leads from the fixed-price
 * cart to the checkout or to PayPal. The outer component only watches the session and remounts the
 * inner one when it changes. The inner one gets its data from useCartPage and spreads it into the
 * tab on show and the bar below it. Both tabs use the same scroller, and a pending PayPal payment
 * locks the tabs, the cart and the checkout button together.
 */
import { useInsertionEffect, useRef, useState } from 'react';
import { RefreshControl, type TextInstance } from 'react-native';
import { leadTo } from '@/components/basics/readerWay';
import { Screen } from '@/components/basics/Screen';
import { useScrollToView } from '@/components/basics/useScrollToView';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import type { CartType } from '@/foundation/constants/kinds';
import { forgetDraft } from '@/foundation/drafts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { contentsOf, linesOf } from '../blocks/cartFacts';
import { PayPalApprovalView } from '../paypal/PayPalApprovalView';
import { useIsAboveLogin } from '../useIsAboveLogin';
import { AuctionCheckoutBar, AuctionTab } from './AuctionTab';
import { CartTabs } from './CartTabs';
import { CheckoutBar } from './CheckoutBar';
import { FixedPriceTab } from './FixedPriceTab';
import { AUCTION_CART_DRAFT } from './useAuctionCart';
import { useCartPage } from './useCartPage';

/** Starts afresh for every shopper, also when the session changes while the page is covered. */
export function CartPage({ params }: ScreenProps<'Cart'>) {
  const { isLoggedIn } = useAuth();
  // Part of the key below, so a sign-out remounts the page even if isLoggedIn hasn't changed: "0
  // true" becomes "1 true".
  const [signOuts, setSignOuts] = useState(0);
  useOnSignOut(() => setSignOuts((before) => before + 1));
  // Other effects are also cleaned up when the page is only covered. An insertion effect must not set any
  // state, so the draft is forgotten just after it.
  useInsertionEffect(() => () => queueMicrotask(() => forgetDraft(AUCTION_CART_DRAFT)), []);
  // React drops the old ShoppersCart with its state and mounts a new one as soon as either half of
  // the key differs.
  return <ShoppersCart key={`${signOuts} ${isLoggedIn}`} params={params} />;
}

function ShoppersCart({ params }: ScreenProps<'Cart'>) {
  const { localize } = useLocalization();
  const { navigate, goBack, isInFront } = useNavigate();
  const isAboveLogin = useIsAboveLogin();
  const { tab, setTab, auctionCount, fixedPrice, auctions, checkout } = useCartPage(params);
  const {
    scroller,
    content,
    target: soldOutLine,
    scrollToView: showSoldOutLine,
  } = useScrollToView();
  const isAuction = tab === 'auction';
  const isPaying = checkout.payPal.pending;
  const [isLeaving, setIsLeaving] = useState(false);
  const { cart } = fixedPrice;

  const summaryTitle = useRef<TextInstance>(null);
  const scrollToEnd = () => scroller.current?.scrollToEnd();

  function showSummary() {
    leadTo(summaryTitle.current);
    scrollToEnd();
  }

  // Pays the cart that confirm resolves to, which need not be the one on show. Without such a cart
  // it ends before PayPal is started.
  async function payWithPayPal() {
    const current = await fixedPrice.confirm(cart);
    if (!current) return;
    showSoldOutLine();
    await checkout.startWithPayPal(current);
  }

  // Flushes the quantity steps first, then applies what is still typed in the options. If nothing
  // was typed there is no wait, and the cart of this render is used. If applying gives no cart,
  // the shopper stays here.
  async function checkOut() {
    fixedPrice.steps.flush();
    setIsLeaving(true);
    const current = fixedPrice.options.hasTyped() ? await fixedPrice.applyTyped() : cart;
    setIsLeaving(false);
    // Asked after the wait, because the shopper may have gone to another page by then and the
    // checkout must not open over it.
    if (!current || !isInFront()) return;
    showSoldOutLine();
    // While the shopper's own change is on its way, the cart on show is an old one.
    const shownInCart = fixedPrice.isOutdated
      ? undefined
      : { ...contentsOf(cart), total: contentsOf(current).total };
    // If the cart on show comes to 50 and a typed code brings it to 45, shownInCart has the
    // contents of the first with the total 45.
    checkout.start(current, { shownInCart });
  }

  // Goes back to the top because the scroller is shared, so the next tab would otherwise open at
  // the old tab's offset.
  function chooseTab(next: CartType) {
    scroller.current?.scrollTo({ y: 0 });
    setTab(next);
  }

  const header = (
    <>
      <ProductHeaderWidget
        title={isAuction ? localize.auctionCart.auctionCart : localize.fPCCart.cart}
        wishlist
        isHomeApi={false}
        cartType={tab}
        screen="Cart"
        onPressBack={() => (isAuction && isAboveLogin() ? navigate('DrawerNavigation') : goBack())}
      />
      <CartTabs
        tab={tab}
        auctionCount={auctionCount}
        disabled={isPaying || isLeaving}
        onChoose={chooseTab}
      />
    </>
  );

  if (isAuction) {
    // Lines that haven't arrived and an empty list both count as none, so neither gets a checkout
    // bar.
    const hasLines = Boolean(auctions.lines?.length);
    return (
      <Screen
        scroll
        narrow
        scrollRef={scroller}
        header={header}
        footer={hasLines && <AuctionCheckoutBar {...auctions} onPressCount={scrollToEnd} />}
        refreshControl={
          <RefreshControl refreshing={auctions.isRefreshing} onRefresh={auctions.refresh} />
        }
      >
        <AuctionTab {...auctions} />
      </Screen>
    );
  }

  const footer = cart && linesOf(cart).length > 0 && (
    <CheckoutBar
      cart={cart}
      isOutdated={fixedPrice.isOutdated}
      isChanging={fixedPrice.isChanging}
      isPaying={isPaying}
      isLeaving={isLeaving}
      hasFailed={fixedPrice.hasFailed}
      onPressDetails={showSummary}
      onCheckOut={() => void checkOut()}
      onReload={fixedPrice.load}
    />
  );
  return (
    <Screen scroll narrow scrollRef={scroller} header={header} footer={footer}>
      <FixedPriceTab
        {...fixedPrice}
        isPaying={isPaying}
        onPayPal={() => void payWithPayPal()}
        content={content}
        soldOutLine={soldOutLine}
        summaryTitle={summaryTitle}
      />
      <PayPalApprovalView {...checkout.payPal} />
    </Screen>
  );
}
