import { Button } from '@/components/buttons/Button';
import { useNavigate } from '@/foundation/navigation/useNavigate';

export const CART_OF_ACCOUNT = 'If you have an account, log in to see the items in its cart.';

/** A guest's way to the customer's cart, and back to this page. */
export function LogInForCart() {
  const { navigate } = useNavigate();
  const logIn = () => navigate('Login', { guestFromCart: 'GuestCart' });
  return <Button title="Log In" variant="secondary" onPress={logIn} />;
}
