import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { leadTo } from '@/components/basics/readerWay';
import { Screen, type ScreenScroller } from '@/components/basics/Screen';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { linesOf, needsPayment } from '../blocks/cartFacts';
import { CartShippingMethodWidget } from '../blocks/CartShippingMethodWidget';
import { CartSummaryWidget } from '../blocks/CartSummaryWidget';
import { PromoCodeBlock } from '../blocks/PromoCodeBlock';
import { StoreCreditBlock } from '../blocks/StoreCreditBlock';
import { PayPalApprovalView } from '../paypal/PayPalApprovalView';
import { AddressSections } from './addresses/AddressSections';
import { GiftOption } from './GiftOption';
import { CreateAccount } from './guest/CreateAccount';
import { GuestEmailContainerWidgetComponent } from './guest/GuestEmail';
import { useGuestAccount } from './guest/useGuestAccount';
import { PaymentMethods } from './methods/PaymentMethods';
import { useExpiryDates } from './methods/useExpiryDates';
import { NothingToPay } from './NothingToPay';
import { PlaceOrderBar } from './order/PlaceOrderBar';
import { usePlaceOrder } from './order/usePlaceOrder';
import { OrderLines } from './OrderLines';
import { Totals } from './Totals';
import { useCheckout, type CheckoutOptions } from './useCheckout';
import { useGiftMessage } from './useGiftMessage';

export function CheckoutVisit(visit: CheckoutOptions) {
  const texts = useLocalization().localize.paymentOrder;
  const { navigate, goBack } = useNavigate();
  const { params } = visit;
  const checkout = useCheckout(visit);
  const account = useGuestAccount(checkout, params.cartGuestData !== undefined);
  const gift = useGiftMessage(checkout);
  const order = usePlaceOrder(checkout, gift);
  const expiryOfCard = useExpiryDates(checkout.state.cards);

  const scroller = useRef<ScreenScroller>(null);
  const sections = useRef<ViewInstance>(null);
  const summary = useRef<ViewInstance>(null);
  const [fpcTotalsExpanded, setFpcTotalsExpanded] = useState(false);

  const { options, busy } = checkout;
  const { cartType, isLogin, isExpressPaypal } = checkout.state;
  const cart = linesOf(checkout.state.cart).length > 0 ? checkout.state.cart : undefined;

  function leave() {
    if (params.screen === 'Cart') navigate('Cart', { screen: 'PaymentOrder', cartType });
    else goBack();
  }

  function scrollToView() {
    setFpcTotalsExpanded(true);
    leadTo(summary.current);
    // Measured now: the browser reports no layout when a view only moves.
    if (!sections.current) return;
    summary.current?.measureLayout(sections.current, (_x, y) => scroller.current?.scrollTo({ y }));
  }

  function placeOrder() {
    // The account's form is the last section, and its errors may be out of view.
    if (account.register && !account.form.submit()) scroller.current?.scrollToEnd();
    else order.place(account.register);
  }

  const giftOption = <GiftOption checkout={checkout} gift={gift} />;

  return (
    <Screen
      scroll
      narrow
      background="page"
      scrollRef={scroller}
      header={
        <ProductHeaderWidget title={texts.paymentOrder} isHomeApi={false} onPressBack={leave} />
      }
      footer={
        cart && (
          <PlaceOrderBar
            checkout={checkout}
            expiryOfCard={expiryOfCard}
            isInDoubt={order.isInDoubt}
            doubts={order.doubts}
            guestEmail={account.guestCheckoutEmail}
            onViewDetails={isExpressPaypal ? undefined : scrollToView}
            onBackToCart={leave}
            onPlaceOrder={placeOrder}
          />
        )
      }
    >
      {cart ? (
        <View ref={sections} collapsable={false} style={styles.sections}>
          <GuestEmailContainerWidgetComponent providedGuestEmail={account.guestCheckoutEmail} />
          <AddressSections checkout={checkout} />
          {cartType === 'auction' && (
            <>
              <CartShippingMethodWidget {...options.shipping} disabled={busy} />
              <PromoCodeBlock {...options.promoCode} disabled={busy} />
              <StoreCreditBlock {...options.storeCredit} disabled={busy} />
            </>
          )}
          {cartType === 'fpc' && giftOption}
          <OrderLines cart={cart} />
          {cartType === 'auction' && <CartSummaryWidget ref={summary} cart={cart} />}
          {cartType === 'fpc' && !isExpressPaypal && (
            <Totals
              ref={summary}
              cart={cart}
              expanded={fpcTotalsExpanded}
              onToggle={() => setFpcTotalsExpanded(!fpcTotalsExpanded)}
            />
          )}
          {cartType === 'auction' && giftOption}
          {needsPayment(cart) && <PaymentMethods checkout={checkout} expiryOfCard={expiryOfCard} />}
          {!isLogin && <CreateAccount account={account} />}
        </View>
      ) : (
        <NothingToPay
          checkout={checkout}
          mayBeOrdered={order.isInDoubt}
          guestEmail={account.guestCheckoutEmail}
        />
      )}
      <PayPalApprovalView {...order.payPal} />
      <PrimaryLoader
        visible={order.pending && !order.payPal.approvalUrl}
        message={order.walletSheet.isOpen ? 'Waiting for your payment…' : 'Placing your order…'}
        onStopWaiting={order.walletSheet.isOpen ? order.walletSheet.close : undefined}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  sections: { gap: space.xl },
});
