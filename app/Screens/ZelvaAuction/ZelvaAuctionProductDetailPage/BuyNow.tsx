import { useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { DialogView } from '@/components/overlays/DialogView';
import { Popover } from '@/components/overlays/Popover';
import { ProductMessageWidget } from '@/components/overlays/ProductMessageWidget';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { AppLinks } from '@/foundation/constants/retailer';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { showAmount } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { joinPresent } from '@/foundation/text';
import { color, radius, space } from '@/foundation/theme/tokens';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import type { AuctionPage, SectionProps } from './useAuctionPage';
import { buyNowPriceOf } from './useBuyNow';

const BID_WILL_STAND = 'If you buy now, your bid still stands.';
const BID_STANDS = 'Your bid still stands, so you may win this item as well.';

/** Shows while bidding runs and there are pieces to buy. */
export function BuyNowRow({ page: { bidding, buyNow, logIn }, shown }: SectionProps) {
  const { viewer } = bidding;
  const price = buyNowPriceOf(shown.record);
  const title = price === undefined ? undefined : `Buy Now for ${showAmount(price)}`;
  useSpokenChanges(title, { about: shown.lot.auctionId });
  if (!shown.isRunning || price === undefined) return null;

  const isLeading = shown.state === 'leading';

  return (
    <View style={styles.offer}>
      <View style={styles.row}>
        <Button
          title={title}
          variant="accent"
          icon="bolt"
          accessibilityHint={isLeading ? BID_WILL_STAND : undefined}
          pays
          actsOn={{ id: shown.lot.auctionId, item: shown.lot.auctionId, price }}
          busy={buyNow.pending}
          style={styles.grows}
          onPress={() => (viewer ? buyNow.buy(shown.lot, price, viewer) : logIn())}
        />
        <BuyNowHelp />
      </View>
      {isLeading && (
        <Text variant="caption" tone="secondary">
          {BID_WILL_STAND}
        </Text>
      )}
    </View>
  );
}

function BuyNowHelp() {
  const anchor = useRef<ViewInstance>(null);
  const help = useSheet();
  const { navigate } = useNavigate();

  function learnMore() {
    help.close();
    navigate('StaticWeb', { title: 'Buy Now', link: AppLinks.auctionHelp });
  }

  return (
    <>
      <IconButton
        ref={anchor}
        icon="help"
        label="About Buy Now"
        disc="fill"
        onPress={() => help.open()}
      />
      <Popover open={help.isOpen} anchor={anchor} onClose={help.close} style={styles.bubble}>
        <DialogView label="Buy Now" hasTitle style={styles.help}>
          <Text ref={takeScreenReaderFocus} role="heading" variant="bodyStrong" tone="inverse">
            Buy Now
          </Text>
          <Text variant="caption" tone="inverse">
            It allows you to purchase a product instantly without participating in the bidding
            process, eliminating the need to wait for the auction to close.
          </Text>
          <View style={styles.row}>
            <Text
              role="link"
              variant="captionStrong"
              tone="inverse"
              style={styles.grows}
              onPress={learnMore}
            >
              Learn More →
            </Text>
            <Button
              title="Got it"
              variant="quiet"
              size="small"
              style={styles.pill}
              onPress={help.close}
            />
          </View>
        </DialogView>
      </Popover>
    </>
  );
}

export function BuyNowSheet({ page }: { page: AuctionPage }) {
  const { sheet, isOwed, isLookingForPayment } = page.buyNow;
  const { isOpen, subject, close } = sheet;
  const another = subject?.kind === 'refused' ? undefined : subject?.another;
  const isLeading = page.shown?.state === 'leading';
  return (
    <Sheet open={isOpen} label="Buy Now" onClose={close}>
      {subject?.kind === 'refused' ? (
        <ProductMessageWidget
          icon="alert"
          tone="danger"
          message={subject.message}
          onPressGotIt={close}
        />
      ) : (
        <ProductMessageWidget
          {...(subject?.kind === 'bought'
            ? { icon: 'checkCircle', tone: 'success' }
            : { icon: 'alert', tone: 'gold' })}
          message={joinPresent([subject?.message, isLeading ? BID_STANDS : undefined])}
          buttonText={isOwed ? 'Pay Now' : undefined}
          busy={isLookingForPayment}
          onPressGotIt={isOwed ? page.openAuctionCart : close}
        />
      )}
      {another && (
        <Button
          title={`Buy Another for ${showAmount(another.price)}`}
          variant="secondary"
          pays
          actsOn={{ id: 'another', price: another.price }}
          style={styles.another}
          onPress={another.buy}
        />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  offer: { gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  grows: { flex: 1 },
  bubble: { width: 250, padding: space.lg, backgroundColor: color.ink },
  help: { gap: space.sm },
  another: { marginTop: space.md },
  pill: { borderRadius: radius.pill },
});
