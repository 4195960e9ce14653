/*
 * Gives the account pages a common header whose back button returns to the previous page.
 */
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useNavigate } from '@/foundation/navigation/useNavigate';

export function AccountHeader({ title }: { title: string }) {
  const { goBack } = useNavigate();
  return <ProductHeaderWidget title={title} onPressBack={goBack} />;
}
