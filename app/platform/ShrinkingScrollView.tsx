import { useRef, type ComponentRef } from 'react';
import { ScrollView, TextInput, type ScrollViewProps } from 'react-native';
import { space } from '@/foundation/theme/tokens';

/**
 * For a container that shrinks above the keyboard. The field in use stays in view, which Android's
 * scroll views see to by themselves. `KeyboardAwareScrollView` would make room a second time.
 */
export function ShrinkingScrollView(props: ScrollViewProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const visible = useRef({ top: 0, height: 0 });

  function revealField() {
    const content = list.current?.getInnerViewRef();
    if (!content) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(
      content,
      (_left, top, _width, height) => {
        const lowest = top + height + space.lg - visible.current.height;
        // Of a field that is taller than the list, the beginning shows.
        const next = Math.min(lowest, top);
        if (next > visible.current.top) list.current?.scrollTo({ y: next, animated: false });
      },
    );
  }

  return (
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
  );
}
