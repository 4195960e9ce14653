import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Choice } from '@/components/choices/Choice';
import { InstalmentLine } from '@/features/product/PriceLines';
import { PickBox } from '@/features/variants/PickBox';
import { showAmount } from '@/foundation/money';
import { color, space } from '@/foundation/theme/tokens';
import { chosenSizeOf, memberSizes, type SetMember } from './setMembers';

interface Props {
  member: SetMember;
  isLocked: boolean;
  isSizing: boolean;
  isSizeMissing: boolean;
  onToggle: () => void;
  onPressName: () => void;
  onPressSize: () => void;
}

export function SetMemberRow({ member, isLocked, isSizing, isSizeMissing, ...row }: Props) {
  return (
    <View style={styles.row}>
      <Choice
        kind="checkbox"
        markOnly
        label={member.name}
        checked={member.currentProduct}
        disabled={isLocked}
        style={styles.tick}
        onPress={row.onToggle}
      />
      <View style={styles.facts}>
        <Touchable role="link" onPress={row.onPressName}>
          <Text tone={member.currentProduct ? 'ink' : 'secondary'}>{member.name}</Text>
        </Touchable>
        <View style={styles.offer}>
          <View style={styles.prices}>
            <Text variant="bodyStrong">{showAmount(member.price?.current)}</Text>
            <InstalmentLine stavio={member.stavio} />
          </View>
          {memberSizes(member).length > 0 && (
            <PickBox
              subject={`Size of ${member.name}`}
              value={chosenSizeOf(member)?.value}
              placeholder="Select Size"
              isOpen={isSizing}
              isMissing={isSizeMissing}
              style={styles.size}
              onPress={row.onPressSize}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: space.xs,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderTopColor: color.line,
  },
  tick: { marginTop: -space.sm },
  facts: { flex: 1, gap: space.xs },
  offer: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  prices: { flex: 1 },
  size: { minWidth: 72, maxWidth: '55%' },
});
