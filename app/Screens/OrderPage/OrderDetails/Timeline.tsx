import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { Mark } from './tracking';

const MARK_NAMES: Record<Mark, string> = {
  done: 'Done',
  current: 'In progress',
  due: 'Due next',
  upcoming: 'Upcoming',
};

interface TimelineStepProps {
  mark: Mark;
  isLast: boolean;
  children: ReactNode;
}

/** One step of a delivery or of a payment schedule, joined to the next by a line. */
export function TimelineStep({ mark, isLast, children }: TimelineStepProps) {
  return (
    <View style={styles.step}>
      <View style={styles.rail}>
        <View
          accessible
          role="img"
          aria-label={MARK_NAMES[mark]}
          style={[styles.mark, styles[mark]]}
        >
          {mark === 'done' && <Icon name="check" size={12} tone="inverse" strokeWidth={3} />}
          {(mark === 'current' || mark === 'due') && (
            <View style={[styles.dot, { backgroundColor: styles[mark].borderColor }]} />
          )}
        </View>
        {!isLast && <View style={[styles.line, mark === 'done' && styles.done]} />}
      </View>
      <View style={[styles.content, !isLast && styles.spaced]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: space.md },
  rail: { alignItems: 'center' },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  done: { backgroundColor: color.success },
  current: { borderWidth: 2, borderColor: color.accent },
  due: { borderWidth: 2, borderColor: color.gold },
  upcoming: { borderWidth: 2, borderColor: color.lineStrong },
  dot: { width: 8, height: 8, borderRadius: radius.pill },
  line: { flex: 1, width: 2, marginVertical: space.xxs, backgroundColor: color.line },
  content: { flex: 1, gap: space.xs },
  spaced: { paddingBottom: space.xl },
});
