import { createContext, use, useRef, type ComponentRef } from 'react';
import { ScrollView, TextInput, type ScrollViewProps, type ViewInstance } from 'react-native';
import { space } from '@/foundation/theme/tokens';

type Reveal = (view: ViewInstance | null) => void;

const RevealContext = createContext<Reveal>(() => {});

/** Scrolls a view of the surrounding `ShrinkingScrollView` into sight. */
export const useReveal = () => use(RevealContext);

/**
 * For a container that shrinks above the keyboard. The field in use stays in view, which Android's
 * scroll views see to by themselves. `KeyboardAwareScrollView` would make room a second time.
 */
export function ShrinkingScrollView(props: ScrollViewProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const visible = useRef({ top: 0, height: 0 });

  const reveal: Reveal = (view) => {
    const content = list.current?.getInnerViewRef();
    if (!content) return;
    view?.measureLayout(content, (_left, top, _width, height) => {
      const lowest = top + height + space.lg - visible.current.height;
      // Of a view that is taller than the list, the beginning shows.
      const next = Math.min(lowest, top);
      if (next > visible.current.top) list.current?.scrollTo({ y: next, animated: false });
    });
  };
  const revealField = () => reveal(TextInput.State.currentlyFocusedInput() ?? null);

  return (
    <RevealContext value={reveal}>
      <ScrollView
        {...props}
        ref={list}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          visible.current.top = nativeEvent.contentOffset.y;
        }}
        onLayout={({ nativeEvent }) => {
          visible.current.height = nativeEvent.layout.height;
          revealField();
        }}
        onFocus={revealField}
      />
    </RevealContext>
  );
}
