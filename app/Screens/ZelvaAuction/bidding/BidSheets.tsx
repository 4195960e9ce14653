/*
 * Renders the sheets that follow a bid: one for a refusal, one that asks before a maximum is
 * lowered, and one about shipping to Canada. Which of them is open is decided by the state in the
 * props. The refusal's sheet follows the live standing, closes itself when the auction ends, and
 * lets the verdict's kind choose between another try and a set of raised offers. The buttons of
 * both pass a method and an offer to bidAgain, and stay busy while a bid on the auction is under
 * way.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { Notice } from '@/components/content/Notice';
import { ProductMessageWidget } from '@/components/overlays/ProductMessageWidget';
import { Sheet } from '@/components/overlays/Sheet';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import { HEARD_MS } from '@/foundation/reactionTimes';
import { color, radius, space } from '@/foundation/theme/tokens';
import { isRunning, type Standing } from '../live/standing';
import { useLiveStanding } from '../live/useLiveAuctions';
import { AmountField, AmountStepper } from './AmountStepper';
import {
  renewedOffer,
  type Bid,
  type BidMethod,
  type IncreaseBid,
  type Lot,
  type Offer,
  type TryAgain,
} from './bidRules';
import { usePendingBid } from './latestBids';
import { useAmount, useKnownAmount } from './useAmount';
import type { Bidding } from './useBidding';

/** The sheets that a bid can lead to. They belong to the page, because lists recycle their cards. */
export function BidSheets(props: Bidding['sheets']) {
  const { canadaSheet, lowering, lowerMaximum, ...result } = props;
  const texts = useLocalization().localize.zelvaAuction;
  const { refusal } = result;
  return (
    <>
      {refusal && <ResultSheet {...result} refusal={refusal} />}
      {lowering.subject && (
        <LowerMaximum {...lowering.subject} onLower={lowerMaximum} onClose={lowering.close} />
      )}
      <Sheet open={canadaSheet.isOpen} label="Shipping to Canada" onClose={canadaSheet.close}>
        <ProductMessageWidget
          icon="truck"
          title={texts.canadianResidentTitle}
          message={texts.canadianResidentDesc}
          onPressGotIt={canadaSheet.close}
        />
      </Sheet>
    </>
  );
}

interface LowerMaximumProps {
  /**
   * The bid that asks for the lower maximum; its amount is the new one.
   */
  bid: Bid;
  /**
   * The maximum to be lowered, in dollars.
   */
  maximum: number;
  onLower: () => void;
  onClose: () => void;
}

/** Whoever presses "Max Bid" twice finds the next bid in the field. */
function LowerMaximum({ bid, maximum, onLower, onClose }: LowerMaximumProps) {
  // A maximum of 50 and a bid of 40 give "Lower your maximum from $50 to $40?".
  const [from, to] = [showAmount(maximum), showAmount(bid.amount)];
  const question = `Lower your maximum from ${from} to ${to}?`;
  // Dismissing the sheet and pressing "Keep" take the same path, onClose; the maximum is lowered
  // by the other button alone.
  return (
    <Sheet open label={question} onClose={onClose}>
      <LotName lot={bid.lot} />
      <Notice title={question} />
      <ButtonRow>
        <Button title={`Lower to ${to}`} variant="secondary" unasked onPress={onLower} />
        <Button title={`Keep ${from}`} onPress={onClose} />
      </ButtonRow>
    </Sheet>
  );
}

type ResultProps = Pick<Bidding['sheets'], 'viewer' | 'refusal' | 'bidAgain' | 'closeResult'>;

/** Rivals bid on while the sheet is open, and the auction can end. */
function ResultSheet({
  refusal: { bid, verdict },
  viewer,
  bidAgain,
  closeResult,
}: ResultProps & { refusal: NonNullable<ResultProps['refusal']> }) {
  const { lot, method } = bid;
  // The sheet works with this standing from here on, since bid.standing dates from the press.
  const { standing, state } = useLiveStanding(lot.auctionId, bid.standing, viewer?.customerNo);
  const hasEnded = !isRunning(state);
  // Calls the latest closeResult without being a dependency, so a new callback from the page
  // doesn't run the effect again.
  const onEnd = useEffectEvent(closeResult);
  // Runs after mounting too, so a sheet that opens on an auction already ended closes straight
  // away.
  useEffect(() => {
    if (hasEnded) onEnd();
  }, [hasEnded]);

  // Counts a bid by either method and from any screen. It turns false again once the live price
  // has passed the pending bid, even without a response.
  const busy = usePendingBid(lot.auctionId, standing.currentBid) !== undefined;
  const sheet = { lot, standing, busy, onBid: bidAgain, onClose: closeResult };
  // Whatever isn't "tryAgain" has to be an "increase" verdict, as renewedOffer reads its bids. It
  // starts from the untouched verdict at each render, so rises don't add up: offers of 26 and 27
  // become 30 and 31 at a next bid of 30, and a lowest maximum of 30 becomes 34.
  return verdict.kind === 'tryAgain' ? (
    <AuctionTryAgainBottomSheet data={verdict} method={method} {...sheet} />
  ) : (
    <AuctionMaxBidBottomSheet data={renewedOffer(verdict, standing)} {...sheet} />
  );
}

interface ResultSheetProps<Data> {
  lot: Lot;
  /**
   * The live one, not that of the refused bid.
   */
  standing: Standing;
  /**
   * The verdict; for an increase, already raised to the live standing.
   */
  data: Data;
  busy: boolean;
  onBid: (method: BidMethod, offer: Offer) => void;
  onClose: () => void;
}

/** Those of every button that bids. */
const rulesOf = ({ lot, busy }: Pick<ResultSheetProps<unknown>, 'lot' | 'busy'>) => ({
  unasked: true,
  repeats: true,
  actsOn: { id: lot.auctionId },
  busy,
});

/** A screen reader says what a sheet shows, as it opens and after each change. */
const IN_SHEET = { isNew: true, heardAfterMs: HEARD_MS };

interface TryAgainProps extends ResultSheetProps<TryAgain> {
  /** Of the refused bid. */
  method: BidMethod;
}

function AuctionTryAgainBottomSheet(props: TryAgainProps) {
  const { lot, standing, data, method, onBid, onClose } = props;
  // The server's amount can be behind the rivals: 26 with a live next bid of 31 offers 31.
  const { field, button, described, offer } = useAmount(
    Math.max(data.amount, standing.nextBid),
    IN_SHEET,
  );
  // State keeps the value of the first render, so it tells how far the price had come when the
  // sheet opened.
  const [nextAtOpening] = useState(standing.nextBid);
  // The next bid may already be above the server's amount at the opening, and the server's message
  // should be read all the same. With an amount of 26 and a next bid of 30 at the opening, the
  // message stays at 30 and gives way to the current bid at 31.
  const isOutdated = standing.nextBid > Math.max(data.amount, nextAtOpening);
  const message = isOutdated ? currentBidText(standing.currentBid) : data.message;
  useAnnouncement(message);
  return (
    <Sheet open label="Try Again" onClose={onClose}>
      <LotName lot={lot} />
      <Notice title="Try Again" message={message} />
      <ButtonRow>
        <View style={styles.field}>
          <AmountField {...field} />
        </View>
        <Button
          ref={button}
          {...described}
          title={method === 'maxBid' ? 'Max Bid' : 'Bid Now'}
          {...rulesOf(props)}
          onPress={() => onBid(method, offer())}
        />
      </ButtonRow>
    </Sheet>
  );
}

const currentBidText = (amount: number) => `Current Bid: ${showAmount(amount)}`;

function AuctionMaxBidBottomSheet(props: ResultSheetProps<IncreaseBid>) {
  const { lot, data, onBid, onClose } = props;
  // Given the lowest maximum after the rise, so the field doesn't start from one that rivals have
  // passed.
  const { field, button, described, offer } = useAmount(data.lowestMaxBid, IN_SHEET);
  // renewedOffer leaves the message as it was, so a rise shows in the current bid and the amounts
  // only.
  useAnnouncement(data.message);
  // Offers are keyed by place, not amount: when a rise turns 26 into 30, the same button stays
  // mounted with a new title, and equal amounts don't clash. The stepper moves by 1 dollar here
  // instead of the auction's increment, with the lowest maximum as its floor.
  return (
    <Sheet open label="Increase your bid to win" onClose={onClose}>
      <LotName lot={lot} />
      <Text variant="lead" align="center">
        {data.message}
      </Text>
      {data.currentBid !== undefined && (
        <Text variant="bodyStrong" style={styles.currentBid}>
          {currentBidText(data.currentBid)}
        </Text>
      )}
      <Notice title="Increase your bid to win" />
      <ButtonRow>
        {data.bids.map((amount, place) => (
          <OfferedBid key={place} amount={amount} {...props} />
        ))}
      </ButtonRow>
      <View style={styles.or}>
        <Divider style={styles.line} />
        <Text variant="overline" tone="secondary">
          OR
        </Text>
        <Divider style={styles.line} />
      </View>
      <Notice title="Place Max Bid" />
      <ButtonRow>
        <AmountStepper
          steps={{ nextBid: data.lowestMaxBid, increment: 1 }}
          style={styles.field}
          {...field}
        />
        <Button
          ref={button}
          {...described}
          title="Max Bid"
          {...rulesOf(props)}
          onPress={() => onBid('maxBid', offer())}
        />
      </ButtonRow>
    </Sheet>
  );
}

interface OfferedBidProps extends ResultSheetProps<IncreaseBid> {
  amount: number;
}

function OfferedBid(props: OfferedBidProps) {
  const { amount, onBid } = props;
  // There is no field to hold an amount here, so the press hands its own to offer. It goes out as
  // a plain "bid", not as a maximum.
  const { offer, onFocus } = useKnownAmount(amount, IN_SHEET);
  return (
    <Button
      title={`Bid ${showAmount(amount)}`}
      {...rulesOf(props)}
      onFocus={onFocus}
      onPress={() => onBid('bid', offer(amount))}
    />
  );
}

/** Over a list, nothing else tells which auction the sheet is about. */
function LotName({ lot }: { lot: Lot }) {
  return (
    <Text variant="caption" tone="secondary" align="center" numberOfLines={1}>
      {lot.name}
    </Text>
  );
}

const styles = StyleSheet.create({
  field: { height: 48, flexDirection: 'row', borderRadius: radius.md, backgroundColor: color.fill },
  currentBid: {
    alignSelf: 'center',
    overflow: 'hidden',
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  or: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  line: { flex: 1 },
});
