import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { SECOND_CLICK } from '@/components/basics/taps';

/** Covers the place of a mouse's last click for as long as another would make it a double click. */
export function SecondClickCatcher() {
  const place = useSyncExternalStore(SECOND_CLICK.subscribe, SECOND_CLICK.place);
  if (!place) return null;
  return <View style={[styles.catcher, { left: place.x - REACH, top: place.y - REACH }]} />;
}

const REACH = SECOND_CLICK.reach;

const styles = StyleSheet.create({
  catcher: { position: 'absolute', width: 2 * REACH, height: 2 * REACH, cursor: 'pointer' },
});
