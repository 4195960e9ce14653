import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Gallery, type GalleryRefType, type VerticalPullOptions } from 'react-native-zoom-toolkit';
import { IconButton } from '@/components/basics/IconButton';
import { Tag } from '@/components/content/Tag';
import { DialogView } from '@/components/overlays/DialogView';
import { Overlay } from '@/components/overlays/Overlay';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLightStatusBar } from '@/foundation/navigation/useLightStatusBar';
import { entrance } from '@/foundation/theme/motion';
import { color, space } from '@/foundation/theme/tokens';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { WholePicture } from './WholePicture';

const CLOSING_PULL = 100;

interface ZoomViewerProps {
  open: boolean;
  /** Addresses as the back end gave them. */
  pictures: readonly string[];
  initialIndex?: number;
  onClose: () => void;
}

/** Pictures on black, to pinch and to turn with a swipe or a button. Pulling one down closes it. */
export function ZoomViewer({ open, ...props }: ZoomViewerProps) {
  if (!open || props.pictures.length === 0) return null;
  return (
    <Overlay kind="modal" onBack={props.onClose}>
      <OpenViewer {...props} />
    </Overlay>
  );
}

function OpenViewer({ pictures, initialIndex = 0, onClose }: Omit<ZoomViewerProps, 'open'>) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const gallery = useRef<GalleryRefType>(null);
  const [index, setIndex] = useState(initialIndex);
  const last = pictures.length - 1;
  useSpokenChanges(`Picture ${index + 1} of ${pictures.length}`);
  useLightStatusBar();

  function turnTo(page: number) {
    setIndex(page);
    gallery.current?.setIndex(page);
  }

  function closeWhenPulledDown({ translateY, released }: VerticalPullOptions) {
    'worklet';
    if (released && translateY > CLOSING_PULL) scheduleOnRN(onClose);
  }

  // A pull that begins slowly is reported as a plain pan.
  function closeWhenPannedDown({ translationY }: { translationY: number }) {
    if (translationY > CLOSING_PULL && gallery.current?.getState().scale === 1) onClose();
  }

  return (
    <DialogView label="Pictures" style={[styles.stage, entrance('fade')]}>
      <Gallery
        ref={gallery}
        data={[...pictures]}
        initialIndex={initialIndex}
        maxScale={3}
        renderItem={(uri, page) => (
          <WholePicture
            uri={uri}
            maxWidth={window.width}
            maxHeight={window.height}
            label={page === index ? `Picture ${page + 1}` : undefined}
          />
        )}
        onIndexChange={setIndex}
        onVerticalPull={closeWhenPulledDown}
        onPanEnd={closeWhenPannedDown}
      />
      <View style={[styles.bar, { top: insets.top + space.sm }]}>
        {last > 0 && (
          <View style={styles.pages}>
            <IconButton
              repeats
              icon="chevronLeft"
              label="Previous picture"
              disc="glass"
              disabled={index === 0}
              onPress={() => turnTo(index - 1)}
            />
            <Tag look="ink" title={`${index + 1} / ${pictures.length}`} style={styles.count} />
            <IconButton
              repeats
              icon="chevronRight"
              label="Next picture"
              disc="glass"
              disabled={index === last}
              onPress={() => turnTo(index + 1)}
            />
          </View>
        )}
        <IconButton
          ref={takeScreenReaderFocus}
          icon="close"
          label="Close"
          disc="glass"
          style={styles.close}
          onPress={() => onClose()}
        />
      </View>
    </DialogView>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: color.stage },
  bar: {
    position: 'absolute',
    left: space.md,
    right: space.md,
    flexDirection: 'row',
    pointerEvents: 'box-none',
  },
  pages: { flexDirection: 'row', alignItems: 'center' },
  count: { alignSelf: 'center' },
  close: { marginLeft: 'auto' },
});
