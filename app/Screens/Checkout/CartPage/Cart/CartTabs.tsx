import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { CartType } from '@/foundation/constants/kinds';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { useAuth } from '@/state/signInFlag';

interface CartTabsProps {
  tab: CartType;
  auctionCount?: number;
  disabled: boolean;
  onChoose: (tab: CartType) => void;
}

export function CartTabs({ tab, auctionCount, disabled, onChoose }: CartTabsProps) {
  const texts = useLocalization().localize.fPCCart;
  const { isLoggedIn } = useAuth();
  return (
    <View style={styles.column}>
      <View role="tablist" style={styles.tabs}>
        <Tab
          title={texts.cart}
          isActive={tab === 'fpc'}
          disabled={disabled}
          onPress={() => onChoose('fpc')}
        />
        <Tab
          title={texts.auctionCart}
          count={auctionCount}
          isActive={tab === 'auction'}
          disabled={disabled || !isLoggedIn}
          onPress={() => onChoose('auction')}
        />
      </View>
    </View>
  );
}

interface TabProps {
  title: string;
  count?: number;
  isActive: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Tab({ title, count, isActive, disabled, onPress }: TabProps) {
  const inactiveTone = disabled ? 'muted' : 'ink';
  return (
    <Touchable
      role="tab"
      label={count === undefined ? title : `${title}, ${count}`}
      aria-selected={isActive}
      disabled={disabled}
      hitSlop={space.xs}
      style={[styles.tab, isActive && styles.active]}
      onPress={() => !isActive && onPress()}
    >
      <Text variant="bodyStrong" tone={isActive ? 'inverse' : inactiveTone}>
        {title}
      </Text>
      {count !== undefined && (
        <View style={[styles.badge, isActive && styles.badgeOnActive]}>
          <Text variant="fineStrong" tone={isActive ? 'danger' : 'inverse'} align="center">
            {count}
          </Text>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: size.column, alignSelf: 'center' },
  tabs: {
    flexDirection: 'row',
    marginHorizontal: space.lg,
    marginBottom: space.sm,
    padding: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  tab: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    borderRadius: radius.pill,
  },
  active: { backgroundColor: color.ink },
  badge: {
    minWidth: 18,
    paddingHorizontal: space.xs,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: color.danger,
  },
  badgeOnActive: { backgroundColor: color.surface },
});
