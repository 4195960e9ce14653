import {
  Suspense,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { noteOverlayChange } from '@/components/basics/taps';
import { captureBackKey } from '@/platform/backKey';
import { cutOff } from '@/platform/cutOff';
import { outOfReach } from '@/platform/outOfReach';
import { drawingOrder, OverlayStackContext, type OverlayEntry } from './overlayStack';

/**
 * Draws the sheets, dialogs, pop-overs and loaders of everything inside it. They are plain views,
 * not native modals: those hide toasts, and two of them at once lock an iPhone's screen.
 */
export function OverlayLayer({ children }: { children: ReactNode }) {
  const [stack, setStack] = useState<OverlayEntry[]>([]);
  const entries = drawingOrder(stack);
  const topIndex = entries.findLastIndex(({ kind, shown }) => shown && kind !== 'hint');
  const coverIds = stack.filter(({ kind }) => kind !== 'hint').map(({ id }) => id);
  useNoteChangesOf(coverIds.join());
  useBackKeyFor(entries[topIndex]);

  return (
    <OverlayStackContext value={setStack}>
      <View style={styles.layer}>
        <View style={styles.page} collapsable={false} {...outOfReach(topIndex >= 0)}>
          {children}
        </View>
        {entries.map(({ id, shown, content, onBack }, index) => (
          <View
            key={id}
            style={[styles.entry, !shown && styles.hidden]}
            collapsable={false}
            // VoiceOver's gesture for going back.
            onAccessibilityEscape={onBack && (() => onBack())}
            {...outOfReach(index < topIndex)}
          >
            <Suspense>{content}</Suspense>
          </View>
        ))}
      </View>
    </OverlayStackContext>
  );
}

/** `covers` names the open sheets, dialogs and loaders. */
function useNoteChangesOf(covers: string) {
  const before = useRef(covers);
  useLayoutEffect(() => {
    if (covers !== before.current) noteOverlayChange();
    before.current = covers;
  }, [covers]);
}

/** Taken anew for each top overlay, to get ahead of screens that have asked in the meantime. */
function useBackKeyFor(top: OverlayEntry | undefined) {
  const goBack = useEffectEvent(() => top?.onBack?.());
  const topId = top?.id;
  useEffect(() => (topId === undefined ? undefined : captureBackKey(goBack)), [topId]);
}

const styles = StyleSheet.create({
  layer: { flex: 1, ...cutOff },
  page: { flex: 1 },
  entry: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  hidden: { display: 'none' },
});
