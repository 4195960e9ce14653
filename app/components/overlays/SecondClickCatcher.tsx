import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { guardedTap, NEAR, onGuardChange } from '@/components/basics/tapGuard';

/**
 * Covers the guarded place for a mouse, which doesn't scroll by dragging. Fields can't take the
 * focus through it, and tools that drive the browser can tell that a click has to wait.
 */
export function SecondClickCatcher() {
  const tap = useSyncExternalStore(onGuardChange, guardedTap);
  if (!tap?.byMouse) return null;
  return <View style={[styles.catcher, { left: tap.x - REACH, top: tap.y - REACH }]} />;
}

/** One more, so that no click on the very edge is dropped without having been caught. */
const REACH = NEAR + 1;

const styles = StyleSheet.create({
  catcher: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
