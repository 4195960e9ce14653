import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { ColorCode } from '@/foundation/theme/colorCode';
import { radius, space } from '@/foundation/theme/tokens';
import { Button } from './Button';

interface PrimaryButtonProps {
  children: ReactNode;
  onPressPrimaryIconButton: () => void;
}

interface PrimaryButtonLogProps extends PrimaryButtonProps {
  /** Against its name, true makes the button pressable. */
  disableButton?: boolean;
  borderRadius?: boolean;
  busy?: boolean;
}

/** The submit button of a form. */
export function PrimaryButtonLog({
  children,
  onPressPrimaryIconButton,
  disableButton: isReady = false,
  borderRadius = true,
  busy,
}: PrimaryButtonLogProps) {
  return (
    <Button
      title={children}
      disabled={!isReady}
      busy={busy}
      style={!borderRadius && styles.square}
      onPress={onPressPrimaryIconButton}
    />
  );
}

export function SecondaryButton({ title, onClick }: { title: string; onClick: () => void }) {
  return <Button title={title} size="medium" onPress={onClick} />;
}

export function PrimaryIconButton({ children, onPressPrimaryIconButton }: PrimaryButtonProps) {
  return (
    <Button title={children} style={styles.pill} onPress={onPressPrimaryIconButton}>
      <View style={styles.arrow}>
        <Icon name="forward" size={20} tone="inverse" />
      </View>
    </Button>
  );
}

/** A status badge. Against its name, `disable` true stands for "Enabled". */
export function DisableButton({ disable: isEnabled = true }: { disable?: boolean }) {
  const backgroundColor = isEnabled ? ColorCode.enabledGreen : ColorCode.disableRed;
  return (
    <View style={[styles.status, { backgroundColor }]}>
      <Text variant="caption" tone="inverse" align="center">
        {isEnabled ? 'Enabled' : 'Disabled'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  square: { borderRadius: 0 },
  pill: {
    minHeight: 50,
    paddingHorizontal: space.huge,
    borderRadius: radius.pill,
    backgroundColor: ColorCode.BlueButtonColor,
    boxShadow: `0 4px 12px -4px ${ColorCode.shadowColor057BF599}`,
  },
  arrow: { position: 'absolute', right: 20 },
  status: { width: 63, height: 20, justifyContent: 'center', borderRadius: radius.sm },
});
