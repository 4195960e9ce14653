import { useIsFocused } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useEffect, useState } from 'react';
import { Freeze } from 'react-freeze';

/**
 * Leaves the hiding of a covered screen to its freezing. Hidden any sooner, its lists would render
 * once more, measure nothing, and jump to their top.
 */
export const COVERING: NativeStackNavigationOptions = { presentation: 'transparentModal' };

/**
 * A covered screen does not render, but keeps its state and its subscriptions.
 * It is frozen a moment late, so that it still learns that it has lost the focus.
 */
export function FrozenWhenCovered({ children }: { children: ReactNode }) {
  const isCovered = !useIsFocused();
  const [hasLearned, setHasLearned] = useState(false);
  if (hasLearned && !isCovered) setHasLearned(false);

  useEffect(() => {
    if (isCovered) queueMicrotask(() => setHasLearned(true));
  }, [isCovered]);

  return <Freeze freeze={isCovered && hasLearned}>{children}</Freeze>;
}
