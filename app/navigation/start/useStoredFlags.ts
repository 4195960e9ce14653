import { useEffect, useState } from 'react';
import { setCurrentCustomer } from '@/foundation/customer';
import type { FirstPage } from '@/foundation/navigation/places';
import { getCustomerNumber, getIsLogin, getIsWalkthrough } from '@/foundation/storage/accessors';
import { useAuth } from '@/state/signInFlag';

const readFirstPage = async (): Promise<FirstPage> =>
  (await getIsWalkthrough()) === true ? 'DrawerNavigation' : 'Walkthrough';

/** Restores who is signed in, and chooses the first page. Nothing until the device has answered. */
export function useStoredFlags() {
  const { setIsLoggedIn } = useAuth();
  const [flags, setFlags] = useState<{ firstPage: FirstPage }>();

  useEffect(() => {
    void Promise.all([readFirstPage(), getIsLogin(), getCustomerNumber()]).then(
      ([firstPage, isLogin, customerNo]) => {
        setCurrentCustomer(customerNo);
        setIsLoggedIn(isLogin === true);
        setFlags({ firstPage });
      },
    );
  }, [setIsLoggedIn]);

  return flags;
}
