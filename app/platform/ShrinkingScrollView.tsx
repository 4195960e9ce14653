import { createContext, use, useRef, type ComponentRef } from 'react';
import { ScrollView, TextInput, type ScrollViewProps, type ViewInstance } from 'react-native';
import { space } from '@/foundation/theme/tokens';

type Reveal = (view: ViewInstance | null) => void;

const RevealContext = createContext<Reveal>(() => {});

/** Scrolls the surrounding `ShrinkingScrollView` until a view is visible. */
export const useReveal = () => use(RevealContext);

/**
 * For a container that shrinks when the keyboard opens. Keeps the focused field visible, as Android
 * does by itself. `KeyboardAwareScrollView` would subtract the keyboard's height a second time.
 */
export function ShrinkingScrollView(props: ScrollViewProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const visible = useRef({ top: 0, height: 0 });

  const reveal: Reveal = (view) => {
    const content = list.current?.getInnerViewRef();
    if (!content) return;
    view?.measureLayout(content, (_left, top, _width, height) => {
      const lowest = top + height + space.lg - visible.current.height;
      // Of a view that doesn't fit, show the top.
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
