/*
 * Shows the products of a deal in a carousel on a coloured band, under a title and, if an end time
 * is given, a countdown. Props not used here pass on to the carousel. When the time has run out
 * the countdown disappears, while title and products stay.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { ProductCarousel, type ProductCarouselProps } from '@/features/carousels/ProductCarousel';
import { useNow } from '@/foundation/hooks/useNow';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';
import { calculateTimeUnits, formatTime } from './countdown';

/**
 * Used when the colour is missing or empty. The title is drawn in the inverse tone and the
 * carousel is told its ground is dark, so a colour put here has to be dark as well.
 */
const USUAL_BACKGROUND = '#193E5E';

interface SaleSectionCardProps extends ProductCarouselProps {
  title?: string | null;
  /** The end of the deal, in seconds since 1970. */
  time?: number | null;
  backgroundColor?: string | null;
}

export function SaleSectionCard({
  title,
  time,
  backgroundColor,
  ...carousel
}: SaleSectionCardProps) {
  const { localize } = useLocalization();
  // A time of 0 counts as no end time. The explicit null matters: with && the 0 itself would be
  // rendered, and React Native does not allow bare text inside a View.
  return (
    <View style={[styles.section, { backgroundColor: backgroundColor || USUAL_BACKGROUND }]}>
      <View style={styles.header}>
        <Text role="heading" variant="headline" tone="inverse" align="center">
          {title ?? localize.home.todaysLeadingValue}
        </Text>
        {time ? <Countdown endTime={time} /> : null}
      </View>
      <ProductCarousel ground="dark" {...carousel} />
    </View>
  );
}

function Countdown({ endTime }: { endTime: number }) {
  const { dealEndsIn } = useLocalization().localize.home;
  // The clock is read in this small component, so its updates do not render the carousel again.
  const { hours, minutes, seconds } = calculateTimeUnits(endTime, useNow());
  if (hours + minutes + seconds === 0) return null;

  // Screen readers get one element with one label, such as 2 h 5 m 9 s after the deal text; the
  // parts inside are hidden from them.
  return (
    <View
      accessible
      role="timer"
      aria-label={`${dealEndsIn} ${hours} h ${minutes} m ${seconds} s`}
      style={styles.countdown}
    >
      <Text aria-hidden variant="caption" tone="inverse">
        {dealEndsIn}
      </Text>
      <View aria-hidden style={styles.units}>
        <Unit count={hours} name="h" />
        <Text tone="inverse">:</Text>
        <Unit count={minutes} name="m" />
        <Text tone="inverse">:</Text>
        <Unit count={seconds} name="s" />
      </View>
    </View>
  );
}

function Unit({ count, name }: { count: number; name: string }) {
  return (
    <View style={styles.unit}>
      <Text variant="price" align="center" tabular>
        {formatTime(count)}
        <Text variant="caption" tone="secondary">{` ${name}`}</Text>
      </Text>
    </View>
  );
}

/**
 * The fixed width of a unit, with tabular digits, keeps the row from shifting as the numbers
 * change.
 */
const styles = StyleSheet.create({
  section: { gap: space.lg, paddingTop: space.xl, paddingBottom: space.lg },
  header: { gap: space.xs, marginHorizontal: space.lg },
  countdown: { alignItems: 'center', gap: space.sm },
  units: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  unit: {
    width: 52,
    paddingVertical: space.xs,
    borderRadius: radius.md,
    backgroundColor: color.surface,
  },
});
