import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { getIsLogin, getIsWalkthrough } from '@/foundation/storage/accessors';
import { SplashPicture } from './SplashPicture';

const SHOWN_MS = 1000;

export function SplashPage() {
  const { navigate } = useNavigate();

  async function goOn() {
    const hasBeenHere = (await getIsLogin()) || (await getIsWalkthrough());
    if (hasBeenHere) navigate('DrawerNavigation');
    else navigate('Walkthrough');
  }

  useOnFocus(() => {
    const timer = setTimeout(goOn, SHOWN_MS);
    return () => clearTimeout(timer);
  });

  return <SplashPicture />;
}
