import { Screen } from '@/components/basics/Screen';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { OrderBody } from './OrderBody';

export function OrderDetails({ params }: ScreenProps<'OrderDetails'>) {
  const { goBack } = useNavigate();
  const isStavio = params.orderItemType?.orderType === 'Stavio';
  const title = isStavio ? 'Stavio Order Details' : 'Order Details';

  return (
    <Screen
      narrow
      header={<ProductHeaderWidget title={title} search wishlist cart onPressBack={goBack} />}
    >
      {/* A deep link can hand the open page another order. */}
      <OrderBody key={params.code || params.id} params={params} isStavio={isStavio} />
    </Screen>
  );
}
