/*
 * Shows a heading row that opens and closes the content beneath it. The open state comes from
 * `open` if the parent gives it, and otherwise from the component's own state, which starts at
 * `initiallyOpen`. Closed content is not rendered at all, so state held inside it is lost on
 * closing.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/components/basics/Icon';
import { entrance, glide } from '@/foundation/theme/motion';
import { space } from '@/foundation/theme/tokens';
import { ListRow, type ListRowProps } from './ListRow';

interface AccordionProps extends Pick<ListRowProps, 'title' | 'titleVariant' | 'detail' | 'icon'> {
  /** Beside the chevron, while it is closed. */
  summary?: ReactNode;
  /**
   * Read at the first render only; later changes have no effect.
   */
  initiallyOpen?: boolean;
  /** Give this where only one of several may be open; otherwise it keeps its own state. */
  open?: boolean;
  onToggle?: (open: boolean) => void;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Accordion({
  summary,
  initiallyOpen = false,
  open,
  onToggle,
  contentStyle,
  children,
  ...row
}: AccordionProps) {
  const [ownOpen, setOwnOpen] = useState(initiallyOpen);
  // `??` lets an `open` of false count as given, so the parent can hold it closed.
  const isOpen = open ?? ownOpen;
  const turn = { transform: [{ rotate: isOpen ? '180deg' : '0deg' }] };

  return (
    <View>
      <View role="heading" aria-level={2}>
        <ListRow
          titleVariant="bodyStrong"
          {...row}
          aria-expanded={isOpen}
          trailing={
            <>
              {!isOpen && summary}
              <Animated.View style={[turn, glide('transform')]}>
                <Icon name="chevronDown" size={18} tone="secondary" />
              </Animated.View>
            </>
          }
          onPress={() => {
            // Both run on every press. With `open` false, a press stores true and calls
            // `onToggle(true)`, but the content stays closed until the parent passes true.
            setOwnOpen(!isOpen);
            onToggle?.(!isOpen);
          }}
        />
      </View>
      {isOpen && (
        <Animated.View style={[styles.content, contentStyle, entrance('fade')]}>
          {children}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.lg, paddingBottom: space.lg },
});
