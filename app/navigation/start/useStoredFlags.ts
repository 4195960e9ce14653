import { useEffect, useState } from 'react';
import { loadDrafts } from '@/foundation/drafts';
import type { FirstPage } from '@/foundation/navigation/places';
import { getIsLogin, getIsWalkthrough } from '@/foundation/storage/accessors';
import { useAuth } from '@/state/signInFlag';

const readFirstPage = async (): Promise<FirstPage> =>
  (await getIsWalkthrough()) === true ? 'DrawerNavigation' : 'Walkthrough';

/** Restores the sign-in flag and the drafts, and chooses the first page. Nothing until the device has answered. */
export function useStoredFlags() {
  const { setIsLoggedIn } = useAuth();
  const [flags, setFlags] = useState<{ firstPage: FirstPage }>();

  useEffect(() => {
    void Promise.all([readFirstPage(), getIsLogin(), loadDrafts()]).then(([firstPage, isLogin]) => {
      setIsLoggedIn(isLogin === true);
      setFlags({ firstPage });
    });
  }, [setIsLoggedIn]);

  return flags;
}
