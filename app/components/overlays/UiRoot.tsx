/*
 * Sets up the surroundings in which the app's pages are drawn, and starts the listeners for keys,
 * mouse scrolling and low windows. Pages wait until the fonts are ready, while the providers
 * around them are mounted from the start. `Toasts` comes after `OverlayLayer`, so messages are
 * drawn over sheets, loaders and alerts.
 */
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { noteTouch } from '@/components/basics/taps';
import { color } from '@/foundation/theme/tokens';
import { useFontsReady } from '@/foundation/theme/useFontsReady';
import { controlByKeys } from '@/platform/hardwareKeyboard';
import { KeyboardProvider } from '@/platform/keyboard';
import { scrollByMouse } from '@/platform/listScroll';
import { watchLowWindow } from '@/platform/lowWindow';
import { useIsScreenReaderOn } from '@/platform/screenReader';
import { reportTouchStarts } from '@/platform/touchStarts';
import { AlertDialog } from './AlertDialog';
import { OverlayLayer } from './OverlayLayer';
import { Toasts } from './Toasts';

/** What every shared part needs above it: fonts, gestures, safe areas, overlays and messages. */
export function UiRoot({ children }: { children: ReactNode }) {
  const fontsReady = useFontsReady();
  // What each of these three calls returns goes to React as the effect's cleanup, so it must stay
  // a function or undefined.
  useEffect(() => controlByKeys(), []);
  useEffect(() => scrollByMouse(), []);
  useEffect(() => watchLowWindow(), []);
  const isScreenReaderOn = useIsScreenReaderOn();

  return (
    <GestureHandlerRootView style={styles.root}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardProvider>
          {fontsReady && (
            <View style={styles.root} {...(isScreenReaderOn ? SPOKEN : SEEN)}>
              <OverlayLayer>
                {children}
                <AlertDialog />
              </OverlayLayer>
              <Toasts />
            </View>
          )}
        </KeyboardProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

/**
 * Both sets of props are made once, outside the component. When the screen reader is switched on
 * or off, the same `View` changes its props and the pages keep their state.
 */
const SEEN = reportTouchStarts(noteTouch);
/** A screen reader's presses can come as touches, but whoever makes them has heard what is there. */
const SPOKEN = reportTouchStarts(() => noteTouch(undefined));

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: color.surface } });
