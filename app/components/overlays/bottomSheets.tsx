/*
 * Offers bottom sheets that a parent opens with a boolean flag, all built on `FlagSheet`, which
 * turns that flag into the `open` and `onClose` of `Sheet`. The exported variants differ in the
 * flag's name, the standard height, the opening speed and the room made for an applied offer.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { duration } from '@/foundation/theme/motion';
import { Sheet, type SheetProps } from './Sheet';

const STANDARD_HEIGHT = 350;
const OFFER_EXTRA_HEIGHT = 220;

interface CommonProps extends Pick<
  SheetProps,
  'title' | 'titleAction' | 'label' | 'footer' | 'height' | 'scroll' | 'children'
> {
  /** Told once of every close, also of one that the parent asked for. */
  onPressClose?: (open: false) => void;
}

type StatusProps = CommonProps & { openRbSheetStatus?: boolean };
type FlagProps = CommonProps & { openRbSheet?: boolean };
type OfferProps = StatusProps & { appliedOfferAnimation?: boolean };

/** Once the shopper has closed it, it opens again only when its flag has been false. */
function FlagSheet({
  open = false,
  onPressClose,
  ...props
}: CommonProps & Partial<Omit<SheetProps, 'onClose'>>) {
  const [dismissed, setDismissed] = useState(false);
  // Reset while rendering, so a flag that goes false and then true finds the sheet ready to open.
  // The condition is false on the repeated render, which ends the loop.
  if (dismissed && !open) setDismissed(false);
  const shown = open && !dismissed;

  // True from opening until the close has been told. A close by the shopper reports at once, and
  // the effect that follows finds nothing owed. A close by the parent reports from the effect. A
  // sheet that mounts closed reports nothing.
  const owesReport = useRef(false);
  function reportClose() {
    if (!owesReport.current) return;
    owesReport.current = false;
    onPressClose?.(false);
  }

  // Calls the newest `onPressClose` without making it a dependency, so a new callback doesn't run
  // the effect again.
  const onHidden = useEffectEvent(reportClose);
  useEffect(() => {
    if (shown) owesReport.current = true;
    else onHidden();
  }, [shown]);

  // The order of the props matters: callers may override the first two, but not `open` or
  // `onClose`.
  return (
    <Sheet
      closeOnDragDown={false}
      openDuration={duration.quick}
      {...props}
      open={shown}
      onClose={() => {
        setDismissed(true);
        reportClose();
      }}
    />
  );
}

export function PDPBottomSheetComponent({
  openRbSheetStatus,
  ...props
}: StatusProps & Pick<SheetProps, 'closeOnPressMask' | 'closeOnDragDown'>) {
  return <FlagSheet open={openRbSheetStatus} {...props} />;
}

export function PLPBottomSheetComponent({ height = STANDARD_HEIGHT, ...props }: StatusProps) {
  return <PDPBottomSheetComponent height={height} {...props} />;
}

export const AuctionFilterBottomSheet = PLPBottomSheetComponent;

/**
 * A height of 350 becomes 570 with an offer. Heights that aren't numbers, and a missing one, pass
 * through unchanged.
 */
const offerHeight = (height: SheetProps['height'], hasOffer = false) =>
  hasOffer && typeof height === 'number' ? height + OFFER_EXTRA_HEIGHT : height;

export function NotifyMeBottomSheet({ height, appliedOfferAnimation, ...props }: OfferProps) {
  return <PDPBottomSheetComponent height={offerHeight(height, appliedOfferAnimation)} {...props} />;
}

export function CartBottomSheetComponent({
  openRbSheetStatus,
  height,
  appliedOfferAnimation,
  ...props
}: OfferProps) {
  return (
    <FlagSheet
      open={openRbSheetStatus}
      height={offerHeight(height, appliedOfferAnimation)}
      above={appliedOfferAnimation && <View style={styles.offerSpace} />}
      {...props}
    />
  );
}

export function AuctionProductBottomSheet({
  openRbSheet,
  height = STANDARD_HEIGHT,
  ...props
}: FlagProps) {
  return <FlagSheet open={openRbSheet} height={height} {...props} />;
}

export function PrimaryBottomSheetComponent({
  openRbSheet,
  height = STANDARD_HEIGHT,
  ...props
}: FlagProps) {
  return <FlagSheet open={openRbSheet} height={height} openDuration={duration.calm} {...props} />;
}

const styles = StyleSheet.create({
  offerSpace: { height: 200, flexShrink: 1, pointerEvents: 'none' },
});
