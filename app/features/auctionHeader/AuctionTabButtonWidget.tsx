/*
 * Shows signed-in customers a scrolling row of buttons to their auction pages, with counts and the
 * Auto Pay state on them. Requesting and drawing are separate: the outer component dispatches the
 * counter request, and the strip reads the answer through `useAuctionCounters`, not through props.
 * A strip used alone therefore depends on another component to request the counters. Presses go to
 * `openTab`, which picks the route.
 */
import { useEffect } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { SwipeRow } from '@/features/carousels/SwipeRow';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { color, radius, space } from '@/foundation/theme/tokens';
import { AutoPayGetBidCountAction } from '@/state/actions/auctions';
import { useAppDispatch } from '@/state/hooks';
import { useAuth } from '@/state/signInFlag';
import { countOf, type AuctionTab } from './auctionTabs';
import { useAuctionCounters } from './useAuctionCounters';
import { useAuctionNavigation } from './useAuctionNavigation';

interface TabStripProps extends Pick<ViewProps, 'style'> {
  data: readonly AuctionTab[];
  /** Each change requests the counters again. */
  isCountRefresh?: unknown;
}

/** The way to a customer's auction pages, with their counters. A guest sees nothing. */
export function AuctionTabButtonWidget({ isCountRefresh, ...strip }: TabStripProps) {
  const dispatch = useAppDispatch();
  const { isLoggedIn } = useAuth();
  const isFocused = useIsInFront();

  // Runs on sign-in, when the page comes to the front and when `isCountRefresh` changes. React
  // compares that value by identity, so an object built anew in each render would send a request
  // after each render.
  useEffect(() => {
    if (isLoggedIn && isFocused) void dispatch(AutoPayGetBidCountAction());
  }, [dispatch, isLoggedIn, isFocused, isCountRefresh]);
  useOnWake(() => isLoggedIn && void dispatch(AutoPayGetBidCountAction()));

  return <AuctionTabStrip {...strip} />;
}

/** The buttons alone, for a page whose `AuctionTabButtonWidget` requests the counters already. */
export function AuctionTabStrip({ data, style }: Omit<TabStripProps, 'isCountRefresh'>) {
  const { isLoggedIn } = useAuth();
  const { openTab } = useAuctionNavigation();
  // Until counters are known this is undefined: `countOf` then gives 0, so no badge is drawn, and
  // Auto Pay reads as "OFF".
  const counters = useAuctionCounters()?.customer;

  // Has to stay below the hooks, since React needs the same hooks in each render, signed in or
  // not.
  if (!isLoggedIn) return null;
  return (
    <SwipeRow style={[styles.strip, style]} contentContainerStyle={styles.tabs}>
      {data.map((tab) => (
        <TabButton
          key={tab.id}
          name={tab.title ?? tab.name}
          count={countOf(tab, counters)}
          isOn={tab.status === 'OFF' ? counters?.autoPayEnable === true : undefined}
          onPress={() => openTab(tab)}
        />
      ))}
    </SwipeRow>
  );
}

interface TabButtonProps {
  name: string;
  count: number;
  /** Only for the entry that has a switch state. */
  isOn?: boolean;
  onPress: () => void;
}

function TabButton({ name, count, isOn, onPress }: TabButtonProps) {
  // `name` is the tab's title where it has one, so the highlight needs the shown text to be
  // exactly "Pay Now".
  const isDue = name === 'Pay Now' && count > 0;
  // Undefined means no switch at all, while false still draws an "OFF" pill.
  const switchState = isOn === undefined ? undefined : isOn ? 'ON' : 'OFF';
  // The label speaks what the pills show: a count of 3 gives "Watch List, 3", a count of 0 just
  // "Watch List", and Auto Pay without a count "Auto Pay, OFF".
  return (
    <Touchable
      label={[name, count > 0 ? count : switchState].filter(Boolean).join(', ')}
      feedback="sink"
      hitSlop={space.xs + BORDER}
      style={[styles.tab, isDue && styles.due]}
      onPress={onPress}
    >
      <Text variant="captionStrong" tone={isDue ? 'inverse' : 'ink'} numberOfLines={1}>
        {name}
      </Text>
      {switchState && <Pill text={switchState} style={isOn ? styles.on : styles.off} />}
      {count > 0 && <Pill text={`${count}`} style={styles.badge} />}
    </Touchable>
  );
}

/**
 * The minimum width equals the height, so a single digit stays as wide as it is high and longer
 * text widens the pill.
 */
function Pill({ text, style }: { text: string } & Pick<ViewProps, 'style'>) {
  return (
    <View style={[styles.pill, style]}>
      <Text variant="fineStrong" tone="inverse" tabular>
        {text}
      </Text>
    </View>
  );
}

/**
 * Shared by the border width and the touch area, which therefore change together.
 */
const BORDER = 1;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, backgroundColor: color.surface },
  // Room for the badges above the buttons, and for the touch area around them.
  tabs: {
    flexGrow: 1,
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingTop: space.sm,
    paddingBottom: space.xs,
  },
  tab: {
    flexGrow: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: space.md,
    borderWidth: BORDER,
    borderColor: color.line,
    borderRadius: radius.md,
    backgroundColor: color.surface,
  },
  due: { borderColor: color.success, backgroundColor: color.success },
  pill: {
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: radius.pill,
  },
  on: { backgroundColor: color.success },
  off: { backgroundColor: color.secondary },
  badge: { position: 'absolute', top: -6, right: -4, backgroundColor: color.danger },
});
