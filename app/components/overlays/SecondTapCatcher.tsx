import { useEffect, useState } from 'react';
import { TouchCatcher } from './Backdrop';

const DOUBLE_TAP_MS = 300;

/**
 * Takes the touches for a moment after a sheet or dialog has come or gone. The second half of a
 * double tap would otherwise land on what is there by then: the backdrop, or a button that buys.
 */
export function SecondTapCatcher({ openModals }: { openModals: number }) {
  const [seen, setSeen] = useState({ openModals, isCatching: false });
  if (seen.openModals !== openModals) setSeen({ openModals, isCatching: true });

  useEffect(() => {
    if (!seen.isCatching) return;
    const timer = setTimeout(() => setSeen({ ...seen, isCatching: false }), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [seen]);

  return seen.isCatching ? <TouchCatcher /> : null;
}
