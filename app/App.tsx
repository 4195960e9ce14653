/*
 * Hands the one shared store to the navigation root as a prop.
 */
import { AppRoot } from '@/navigation/AppRoot';
import { store } from '@/services/store';

export function App() {
  return <AppRoot store={store} />;
}
