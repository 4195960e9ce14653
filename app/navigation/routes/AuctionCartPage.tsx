import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { BusyPage } from './BusyPage';

/** Gives way to the one cart page: with two of them, going back would lead round in circles. */
export function AuctionCartPage({ params }: ScreenProps<'AuctionCart'>) {
  const { replace } = useNavigate();
  useOnFocus(() => replace('Cart', params));
  return <BusyPage />;
}
