import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { useNavigate } from '@/foundation/navigation/useNavigate';

/** In place of a customer's list, once the session has ended. */
export function LogInState() {
  const { navigate } = useNavigate();
  return (
    <EmptyState icon="user" title="You've been signed out" message="Log in to see your auctions.">
      <Button title="Log In" onPress={() => navigate('Login')} />
    </EmptyState>
  );
}
