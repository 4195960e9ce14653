import { useEffect, useState } from 'react';
import { TouchCatcher } from './Backdrop';

const DOUBLE_TAP_MS = 300;

/**
 * Takes the touches after a sheet, dialog or loader has come or gone, until they pause for a
 * moment. The rest of a run of taps would otherwise land on what is there by then: the backdrop,
 * or a button that buys. `covers` names what is open, so that each change can be told.
 */
export function SecondTapCatcher({ covers }: { covers: string }) {
  const [seen, setSeen] = useState({ covers, isCatching: false });
  const startCatching = () => setSeen({ covers, isCatching: true });
  if (seen.covers !== covers) startCatching();

  useEffect(() => {
    if (!seen.isCatching) return;
    const timer = setTimeout(() => setSeen({ ...seen, isCatching: false }), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [seen]);

  return seen.isCatching ? <TouchCatcher onPress={startCatching} /> : null;
}
