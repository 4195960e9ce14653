/*
 * Two small buttons in a shared pill shape: one with a text label and adjustable colours, one with
 * a bin icon. Both fall back to the same default height, so they line up in a row when no height
 * is given.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { color, radius, space } from '@/foundation/theme/tokens';

const HEIGHT = 35;

interface CTAButtonProps {
  labelCTAButton: string;
  labelCTAButtonHeight?: number;
  labelCTAButtonBackgroundColor?: string;
  labelCTAButtonTextColor?: string;
  labelCTAButtonBorderColor?: string;
  onPressCTAButtonHandler?: () => void;
}

/**
 * Without overrides this is inverse text on an ink background with no border. The handler is
 * wrapped so that it may be missing, and so that it is called without arguments.
 */
export function CTAButton(props: CTAButtonProps) {
  // The colour also switches the border on: without one the width is 0, so no separate flag is
  // needed.
  const borderColor = props.labelCTAButtonBorderColor;
  const look = {
    height: props.labelCTAButtonHeight ?? HEIGHT,
    backgroundColor: props.labelCTAButtonBackgroundColor ?? color.ink,
    borderWidth: borderColor ? 1 : 0,
    borderColor,
  };
  return (
    <Touchable style={[styles.pill, look]} onPress={() => props.onPressCTAButtonHandler?.()}>
      <Text variant="bodyStrong" style={{ color: props.labelCTAButtonTextColor ?? color.inverse }}>
        {props.labelCTAButton}
      </Text>
    </Touchable>
  );
}

interface GhostButtonProps {
  ghostButtonHeight?: number;
  onPressGhostButtonHandler?: () => void;
}

/**
 * The icon has no text, so the fixed label is what screen readers, and tests that look up buttons
 * by name, can find.
 */
export function GhostButton({ ghostButtonHeight, onPressGhostButtonHandler }: GhostButtonProps) {
  return (
    <Touchable
      label="Delete"
      style={[styles.pill, styles.ghost, { height: ghostButtonHeight ?? HEIGHT }]}
      onPress={() => onPressGhostButtonHandler?.()}
    >
      <Icon name="trash" size={18} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xl,
    borderRadius: radius.md,
  },
  ghost: { borderWidth: 1, borderColor: color.lineStrong, backgroundColor: color.surface },
});
