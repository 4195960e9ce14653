import { useEffect, useState } from 'react';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { getCustomerNumber, getFirstName } from '@/foundation/storage/accessors';
import { ownMaxima } from '@/foundation/storage/ownMaxima';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';

export interface Viewer {
  customerNo: string;
  firstName: string;
}

/** The signed-in customer as bids name them. Undefined for a guest, and until storage has been read. */
export function useViewer(): Viewer | undefined {
  const { isLoggedIn } = useAuth();
  // A covered screen can miss a whole change of customer, so it reads again at each focus.
  const isFocused = useIsInFront();
  const [customerNo, setCustomerNo] = useState<string>();
  const [firstName, setFirstName] = useState('');
  useOnSignOut(() => setCustomerNo(undefined));

  useEffect(() => {
    if (!isLoggedIn || !isFocused) return;
    let isCurrent = true;
    const stored = [getCustomerNumber(), getFirstName(), ownMaxima.load()] as const;
    void Promise.all(stored).then(([number, name]) => {
      if (!isCurrent) return;
      setCustomerNo(String(number ?? ''));
      setFirstName(name ?? '');
    });
    return () => {
      isCurrent = false;
    };
  }, [isLoggedIn, isFocused]);

  return isLoggedIn && customerNo !== undefined ? { customerNo, firstName } : undefined;
}
