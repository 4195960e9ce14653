import { useEffect, useRef, useState, useSyncExternalStore, type RefObject } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { createListeners } from '@/foundation/listeners';
import type { Band } from './placement';

interface Mark extends Pick<Band, 'yields'> {
  view: RefObject<ViewInstance | null>;
}

let marks: readonly Mark[] = [];
const listeners = createListeners();

function publish(next: typeof marks) {
  marks = next;
  listeners.notify();
}

/** Keeps snackbars off its parent while its screen is focused. It draws nothing. */
export function KeepClear({ yields }: Pick<Band, 'yields'>) {
  const view = useRef<ViewInstance>(null);
  const isFocused = useIsInFront();

  useEffect(() => {
    if (!isFocused) return;
    const mark = { view, yields };
    publish([...marks, mark]);
    return () => publish(marks.filter((other) => other !== mark));
  }, [isFocused, yields]);

  return (
    <View ref={view} collapsable={false} style={styles.mark} onLayout={() => publish([...marks])} />
  );
}

/** Where the marked views are. They are measured again when one changes, or `floor` does. */
export function useBandsToKeepClear(floor: number) {
  const current = useSyncExternalStore(listeners.subscribe, () => marks);
  const [measured, setMeasured] = useState(new Map<object, Band>());

  useEffect(() => {
    for (const mark of current) {
      mark.view.current?.measure((_x, _y, _width, height, _left, top) =>
        setMeasured((known) =>
          new Map(known).set(mark, { top, bottom: top + height, yields: mark.yields }),
        ),
      );
    }
  }, [current, floor]);

  return current.flatMap((mark) => measured.get(mark) ?? []);
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
