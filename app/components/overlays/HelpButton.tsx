import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';
import { AnnouncedText } from '@/components/basics/AnnouncedText';
import { IconButton, type IconButtonProps } from '@/components/basics/IconButton';
import { color, space } from '@/foundation/theme/tokens';
import { Popover } from './Popover';

const READING_MS_PER_LETTER = 60;

interface HelpButtonProps extends Partial<
  Pick<IconButtonProps, 'icon' | 'label' | 'size' | 'style'>
> {
  text: string;
  /** Milliseconds until it goes by itself, or more for a long text. A second tap doesn't prolong them. */
  showFor?: number;
  closeOnPressOutside?: boolean;
}

/** A small icon that explains something in a bubble. */
export function HelpButton({
  text,
  showFor = 2000,
  closeOnPressOutside = false,
  ...button
}: HelpButtonProps) {
  const anchor = useRef<ViewInstance>(null);
  const [shown, setShown] = useState(false);

  useEffect(() => {
    if (!shown) return;
    const readingMs = text.length * READING_MS_PER_LETTER;
    const timer = setTimeout(() => setShown(false), Math.max(showFor, readingMs));
    return () => clearTimeout(timer);
  }, [shown, showFor, text]);

  return (
    <>
      <IconButton
        ref={anchor}
        icon="help"
        label="Help"
        size={20}
        tone="secondary"
        onPress={() => setShown(true)}
        {...button}
      />
      <Popover
        open={shown}
        anchor={anchor}
        onClose={closeOnPressOutside ? () => setShown(false) : undefined}
        style={styles.bubble}
      >
        <AnnouncedText role="tooltip" variant="caption" tone="inverse">
          {text}
        </AnnouncedText>
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: 260,
    paddingHorizontal: space.md,
    paddingVertical: space.sm,
    backgroundColor: color.ink,
    pointerEvents: 'none',
  },
});
