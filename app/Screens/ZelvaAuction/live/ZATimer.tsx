import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { space, type TextVariant } from '@/foundation/theme/tokens';
import { formatTime, useIsNearClose, useTimer } from './timeLeft';

interface ZATimerProps {
  endDate?: number;
  variant?: TextVariant;
}

/** The countdown of a running auction, if its end is known. It turns red for the last two minutes. */
export function ZATimer({ endDate, variant = 'bodyStrong' }: ZATimerProps) {
  return endDate === undefined ? null : <Countdown endDate={endDate} variant={variant} />;
}

function Countdown({ endDate, variant }: Required<ZATimerProps>) {
  const isNearClose = useIsNearClose(endDate);
  const tone = isNearClose ? 'danger' : 'ink';
  return (
    <View style={styles.row}>
      <Icon name={isNearClose ? 'timer' : 'clock'} size={16} tone={tone} />
      <Text role="timer" variant={variant} tone={tone} tabular>
        <TimeLeft until={endDate} />
      </Text>
    </View>
  );
}

/** The bare text of a countdown, to be put inside a `Text`. */
export function TimeLeft({ until }: { until: number }) {
  return formatTime(useTimer(until));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
