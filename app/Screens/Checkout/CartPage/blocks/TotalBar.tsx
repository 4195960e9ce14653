import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { space } from '@/foundation/theme/tokens';

interface TotalBarProps {
  amount: string;
  /** For a button that pays the amount: screen readers add it to the button's name. */
  amountId?: string;
  /** The link under the amount, such as "View Details". */
  detail: string;
  /** Without it, only the amount shows. */
  onPressDetail?: () => void;
  /** A change is pending, so the amount is about to be replaced. */
  isOutdated?: boolean;
  /** The page's main button. */
  children: ReactNode;
}

/** For a page's footer: the amount due beside the way on. */
export function TotalBar(props: TotalBarProps) {
  const { amount, amountId, detail, onPressDetail, isOutdated, children } = props;
  useSpokenChanges(amount && `To pay: ${amount}`);
  const total = (
    <Text id={amountId} variant="section" tone={isOutdated ? 'muted' : 'ink'} tabular>
      {amount}
    </Text>
  );
  return (
    <View style={styles.bar}>
      {onPressDetail ? (
        <Touchable style={styles.total} onPress={() => onPressDetail()}>
          {total}
          <View style={styles.detail}>
            <Text variant="captionStrong" tone="link">
              {detail}
            </Text>
            <Icon name="chevronDown" size={14} tone="link" />
          </View>
        </Touchable>
      ) : (
        <View style={styles.total}>{total}</View>
      )}
      <View style={styles.action}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a very narrow or enlarged screen the button gets a line of its own.
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.lg,
    rowGap: space.sm,
  },
  total: { minWidth: 112 },
  detail: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  action: { flex: 1, minWidth: 140 },
});
