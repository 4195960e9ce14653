import { addMonths } from 'date-fns/addMonths';
import { format } from 'date-fns/format';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { isSameDay } from 'date-fns/isSameDay';
import { min } from 'date-fns/min';
import { setDate } from 'date-fns/setDate';
import { setYear } from 'date-fns/setYear';
import { startOfMonth } from 'date-fns/startOfMonth';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Touchable, type TouchableProps } from '@/components/basics/Touchable';
import { color, radius, size, space } from '@/foundation/theme/tokens';

const WEEKDAYS = ['S', 'M', 'T', 'W', 'T', 'F', 'S'];
const WEEKS = 6;
const ROW_HEIGHT = 40;
const YEARS_OFFERED = 110;

interface CalendarProps {
  /** The last day that can be picked. Its month is shown first. */
  latest: Date;
  selected?: Date;
  onPick: (day: Date) => void;
}

/** A month of days to pick from. Its title opens a list of years. */
export function Calendar({ latest, selected, onPick }: CalendarProps) {
  const lastMonth = startOfMonth(latest);
  const [month, setMonth] = useState(lastMonth);
  const [showsYears, setShowsYears] = useState(false);

  function showYear(year: number) {
    setMonth(min([setYear(month, year), lastMonth]));
    setShowsYears(false);
  }

  return (
    <View>
      <View style={styles.bar}>
        <Touchable
          aria-expanded={showsYears}
          style={styles.title}
          onPress={() => setShowsYears(!showsYears)}
        >
          <Text variant="subtitle">{format(month, 'MMMM yyyy')}</Text>
          <Icon name={showsYears ? 'chevronUp' : 'chevronDown'} size={16} />
        </Touchable>
        <IconButton
          icon="chevronLeft"
          repeats
          label="Previous month"
          size={20}
          onPress={() => setMonth(addMonths(month, -1))}
        />
        <IconButton
          icon="chevronRight"
          repeats
          label="Next month"
          size={20}
          disabled={month >= lastMonth}
          onPress={() => setMonth(addMonths(month, 1))}
        />
      </View>
      <View style={styles.body}>
        {showsYears ? (
          <Years last={latest.getFullYear()} shown={month.getFullYear()} onPick={showYear} />
        ) : (
          <Days month={month} latest={latest} selected={selected} onPick={onPick} />
        )}
      </View>
    </View>
  );
}

function Days({ month, latest, selected, onPick }: CalendarProps & { month: Date }) {
  const days = Array.from({ length: getDaysInMonth(month) }, (_, index) =>
    setDate(month, index + 1),
  );
  const blanks = WEEKDAYS.slice(0, month.getDay());

  return (
    <View style={styles.grid}>
      {WEEKDAYS.map((letter, index) => (
        <View key={index} aria-hidden style={[styles.cell, styles.day]}>
          <Text variant="captionStrong" tone="secondary">
            {letter}
          </Text>
        </View>
      ))}
      {blanks.map((_, index) => (
        <View key={index} style={styles.day} />
      ))}
      {days.map((day) => (
        <Cell
          key={day.getDate()}
          number={day.getDate()}
          label={format(day, 'd MMMM yyyy')}
          isMarked={selected !== undefined && isSameDay(day, selected)}
          disabled={day > latest && !isSameDay(day, latest)}
          style={styles.day}
          onPress={() => onPick(day)}
        />
      ))}
    </View>
  );
}

interface YearsProps {
  last: number;
  shown: number;
  onPick: (year: number) => void;
}

function Years({ last, shown, onPick }: YearsProps) {
  const years = Array.from({ length: YEARS_OFFERED }, (_, index) => last - index);
  return (
    <ScrollView nestedScrollEnabled contentContainerStyle={styles.grid}>
      {years.map((year) => (
        <Cell
          key={year}
          number={year}
          isMarked={year === shown}
          style={styles.year}
          onPress={() => onPick(year)}
        />
      ))}
    </ScrollView>
  );
}

type CellProps = TouchableProps & { number: number; isMarked: boolean };

function Cell({ number, isMarked, style, ...touchable }: CellProps) {
  const tone = touchable.disabled ? 'muted' : 'ink';
  return (
    <Touchable role="radio" aria-checked={isMarked} style={[styles.cell, style]} {...touchable}>
      <View style={[styles.disc, isMarked && styles.marked]}>
        <Text variant={isMarked ? 'bodyStrong' : 'body'} tone={isMarked ? 'inverse' : tone}>
          {number}
        </Text>
      </View>
    </Touchable>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingLeft: space.sm,
  },
  // Always as high as the longest month, so that the arrows stay under the finger.
  body: { height: (WEEKS + 1) * ROW_HEIGHT },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { height: ROW_HEIGHT, ...centred },
  // A little under a seventh, or rounding would wrap the row after six days.
  day: { width: '14.28%' },
  year: { width: '25%' },
  disc: {
    minWidth: 36,
    height: 36,
    paddingHorizontal: space.sm,
    borderRadius: radius.pill,
    ...centred,
  },
  marked: { backgroundColor: color.ink },
});
