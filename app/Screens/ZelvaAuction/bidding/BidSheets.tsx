import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { Notice } from '@/components/content/Notice';
import { ProductMessageWidget } from '@/components/overlays/ProductMessageWidget';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import { color, radius, space } from '@/foundation/theme/tokens';
import { AmountField, AmountStepper } from './AmountStepper';
import type { BidMethod, IncreaseBid, Lot, TryAgain } from './bidRules';
import { usePendingBid } from './pendingBids';
import type { Bidding } from './useBidding';

/** The sheets that a bid can lead to. They belong to the page, because lists recycle their cards. */
export function BidSheets({ refusal, bidAgain, dismissResult, canadaSheet }: Bidding['sheets']) {
  const texts = useLocalization().localize.zelvaAuction;
  const handlers = { onBid: bidAgain, onClose: dismissResult };
  return (
    <>
      {refusal?.verdict.kind === 'tryAgain' && (
        <AuctionTryAgainBottomSheet lot={refusal.bid.lot} data={refusal.verdict} {...handlers} />
      )}
      {refusal?.verdict.kind === 'increase' && (
        <AuctionMaxBidBottomSheet lot={refusal.bid.lot} data={refusal.verdict} {...handlers} />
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

interface ResultSheetProps<Data> {
  lot: Lot;
  data: Data;
  onBid: (method: BidMethod, amount: number) => void;
  onClose: () => void;
}

function AuctionTryAgainBottomSheet({ lot, data, onBid, onClose }: ResultSheetProps<TryAgain>) {
  const [amount, setAmount] = useState(`${data.amount}`);
  const isPending = usePendingBid(lot.auctionId) !== undefined;
  return (
    <Sheet open label="Try Again" onClose={onClose}>
      <LotName lot={lot} />
      <Notice title="Try Again" message={data.message} />
      <ButtonRow>
        <View style={styles.field}>
          <AmountField value={amount} onChangeText={setAmount} />
        </View>
        <Button
          title="Bid Now"
          actsOn={{ id: lot.auctionId }}
          busy={isPending}
          onPress={() => onBid('bid', Number(amount))}
        />
      </ButtonRow>
    </Sheet>
  );
}

function AuctionMaxBidBottomSheet({ lot, data, onBid, onClose }: ResultSheetProps<IncreaseBid>) {
  const [maximum, setMaximum] = useState(`${data.lowestMaxBid}`);
  const isPending = usePendingBid(lot.auctionId) !== undefined;
  return (
    <Sheet open label="Increase your bid to win" onClose={onClose}>
      <LotName lot={lot} />
      <Text variant="lead" align="center">
        {data.message}
      </Text>
      {data.currentBid !== undefined && (
        <Text variant="bodyStrong" style={styles.currentBid}>
          {`Current Bid: ${showAmount(data.currentBid)}`}
        </Text>
      )}
      <Notice title="Increase your bid to win" />
      <ButtonRow>
        {data.bids.map((amount, place) => (
          <Button
            key={place}
            title={`Bid ${showAmount(amount)}`}
            actsOn={{ id: lot.auctionId }}
            busy={isPending}
            onPress={() => onBid('bid', amount)}
          />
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
          value={maximum}
          steps={{ nextBid: data.lowestMaxBid, increment: 1 }}
          style={styles.field}
          onChangeText={setMaximum}
          onStep={setMaximum}
        />
        <Button
          title="Max Bid"
          actsOn={{ id: lot.auctionId }}
          busy={isPending}
          onPress={() => onBid('maxBid', Number(maximum))}
        />
      </ButtonRow>
    </Sheet>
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
