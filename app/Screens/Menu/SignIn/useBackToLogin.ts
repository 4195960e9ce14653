import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { isLoginRoute } from './useLeaving';

/** Leads from registration or recovery to the sign-in page, even if a link has opened the app. */
export function useBackToLogin() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { replace } = useNavigate();

  return () => {
    const names = navigation.getState().routes.map(({ name }) => name);
    const stepsBack = names.reverse().findIndex(isLoginRoute);
    if (stepsBack < 0) return replace('Login');
    // Go back instead of navigating, which would overwrite the Login route's params.
    if (navigation.isFocused()) navigation.dispatch(StackActions.pop(stepsBack));
  };
}
