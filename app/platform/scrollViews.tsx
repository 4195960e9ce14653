import {
  createContext,
  use,
  useImperativeHandle,
  useRef,
  type ComponentRef,
  type Ref,
  type RefObject,
} from 'react';
import { ScrollView, TextInput, type ScrollViewProps, type ViewInstance } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewProps,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import { space } from '@/foundation/theme/tokens';

type Reveal = (view: ViewInstance | null) => void;

const RevealContext = createContext<Reveal>(() => {});

/** Scrolls the surrounding scroll view until a view is visible. */
export const useReveal = () => use(RevealContext);

/** For what stands above the revealed view, such as the field of an error. */
const ROOM_ABOVE = 96;

/** `scrollProps` tell it what is visible. */
function useRevealer(
  list: RefObject<ComponentRef<typeof ScrollView> | null>,
  { onScroll, onLayout }: ScrollViewProps,
) {
  const visible = useRef({ top: 0, height: 0 });

  const reveal: Reveal = (view) => {
    const content = list.current?.getInnerViewRef();
    if (!content) return;
    view?.measureLayout(content, (_left, top, _width, height) => {
      const { top: current, height: room } = visible.current;
      // Of a view that doesn't fit, show the top.
      const lowest = Math.min(top + height + space.lg - room, top);
      const isAbove = top < current;
      if (!isAbove && lowest <= current) return;
      const y = isAbove ? Math.max(top - ROOM_ABOVE, 0) : lowest;
      list.current?.scrollTo({ y, animated: false });
    });
  };

  const scrollProps: ScrollViewProps = {
    onScroll(event) {
      visible.current.top = event.nativeEvent.contentOffset.y;
      onScroll?.(event);
    },
    onLayout(event) {
      visible.current.height = event.nativeEvent.layout.height;
      onLayout?.(event);
    },
  };
  return { reveal, scrollProps };
}

/**
 * For a container that shrinks when the keyboard opens. Keeps the focused field visible, as Android
 * does by itself. `KeyboardAwareScrollView` would subtract the keyboard's height a second time.
 */
export function ShrinkingScrollView(props: ScrollViewProps) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const revealField = () => reveal(TextInput.State.currentlyFocusedInput() ?? null);
  const { reveal, scrollProps } = useRevealer(list, { ...props, onLayout: revealField });

  return (
    <RevealContext value={reveal}>
      <ScrollView
        scrollEventThrottle={16}
        {...props}
        {...scrollProps}
        ref={list}
        onFocus={revealField}
      />
    </RevealContext>
  );
}

/** A `KeyboardAwareScrollView` that can reveal what it contains. */
export function PageScrollView({
  ref,
  ...props
}: KeyboardAwareScrollViewProps & { ref?: Ref<KeyboardAwareScrollViewRef> }) {
  const list = useRef<KeyboardAwareScrollViewRef>(null);
  useImperativeHandle(ref, () => list.current!);
  const { reveal, scrollProps } = useRevealer(list, props);

  return (
    <RevealContext value={reveal}>
      <KeyboardAwareScrollView {...props} ref={list} {...scrollProps} />
    </RevealContext>
  );
}
