import { useNavigation } from '@react-navigation/native';

/** Returns a check, for the moment of a press, of whether going back would open the sign-in page. */
export function useIsAboveLogin() {
  const navigation = useNavigation();
  return () => navigation.getState()?.routes.at(-2)?.name === 'Login';
}
