/*
 * Shows the current week as a strip of days and lists the slots of the chosen one. The choice is a
 * plain day of the month: it starts at today, a tap in the strip replaces it, and it is the key
 * into the schedule. The clock feeds both the strip and the mark on the slot of the current hour.
 * A day without slots shows an empty state with a way to the live page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { List } from '@/components/content/List';
import { BackHeader } from '@/components/headers/plainHeaders';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { useNow } from '@/foundation/hooks/useNow';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius, space } from '@/foundation/theme/tokens';
import { hourText, ProgramGuidedat, weekOf } from './schedule';
import { ShowRow } from './ShowRow';

/**
 * Sunday comes first, in the order in which weekOf returns its days, so one index serves both.
 */
const WEEKDAY_LETTERS = 'SMTWTFS';

export function ProgramGuidePage() {
  const { goBack, navigate } = useNavigate();
  const now = new Date(useNow());
  // The initial value counts on the first render only, so a new day at midnight does not move the
  // selection.
  const [selectedDay, selectDay] = useState(now.getDate());
  const slots = ProgramGuidedat[selectedDay] ?? [];

  const header = (
    <>
      <PromotionalBarWidget />
      <BackHeader title="Program Guide" onBackPress={goBack} />
      <Week today={now} selectedDay={selectedDay} onSelect={selectDay} />
    </>
  );

  return (
    <Screen scroll background="page" header={header}>
      {slots.length === 0 && (
        <EmptyState icon="tv" title="No shows are listed for this day">
          <Button title="Watch Live TV" onPress={() => navigate('LiveTVShow')} />
        </EmptyState>
      )}
      <View>
        <List>
          {slots.map((slot, position) => {
            // hourText drops the minutes: at 10:25 AM it gives 10:00 AM, which matches a slot only
            // when written in exactly that form.
            const isCurrent = slot.time === hourText(now);
            return (
              <ShowRow
                key={position}
                slot={slot}
                isCurrent={isCurrent}
                isLast={position === slots.length - 1}
                onPress={() => (isCurrent ? navigate('LiveTVShow') : navigate('RecentlyOnAir'))}
              />
            );
          })}
        </List>
      </View>
    </Screen>
  );
}

interface WeekProps {
  today: Date;
  selectedDay: number;
  onSelect: (day: number) => void;
}

/**
 * Holds no choice itself. Seven days in a row never repeat a day number, even across the end of a
 * month, so the number can serve as key and as the selected value.
 */
function Week({ today, selectedDay, onSelect }: WeekProps) {
  return (
    <View style={styles.calendar}>
      <Text role="heading" variant="subtitle" align="center">
        {today.toLocaleDateString(undefined, { month: 'long' })}
      </Text>
      <View role="radiogroup" style={styles.week}>
        {weekOf(today).map((day, weekday) => (
          <Touchable
            key={day}
            role="radio"
            label={String(day)}
            aria-checked={day === selectedDay}
            style={styles.day}
            onPress={() => onSelect(day)}
          >
            <Text variant="caption" tone="secondary">
              {WEEKDAY_LETTERS[weekday]}
            </Text>
            <View style={[styles.disc, day === selectedDay && styles.selected]}>
              <Text variant="bodyStrong" tone={day === selectedDay ? 'inverse' : 'ink'}>
                {day}
              </Text>
            </View>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * An equal flex gives each day a seventh of the row; the disc has a fixed size, so selecting a day
 * shifts nothing.
 */
const styles = StyleSheet.create({
  calendar: { gap: space.sm, paddingVertical: space.md, paddingHorizontal: space.lg },
  week: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', gap: space.xs },
  disc: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  selected: { backgroundColor: color.ink },
});
