/* Home is in the start bundle. The player and the card on air are loaded when the feed has them. */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OnAirSkeleton } from '@/features/onAir/OnAirSkeleton';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { color, radius } from '@/foundation/theme/tokens';

const loadPlayer = () => import('@/features/onAir/LiveTvPlayerModal');
const loadCard = () => import('./CurrentlyOnAirProductWidget');

/** In a browser the module is a download. If that fails, the next visit tries again. */
function useModule<Module>(load: () => Promise<Module>) {
  const [module, setModule] = useState<Module>();
  useOnFocus(() => {
    if (!module) load().then(setModule, () => {});
  });
  return module;
}

export function LivePlayer() {
  const loaded = useModule(loadPlayer);
  return <View style={styles.stage}>{loaded && <loaded.LiveTvPlayerModal />}</View>;
}

export function OnAirCard() {
  const loaded = useModule(loadCard);
  return loaded ? <loaded.CurrentlyOnAirProductWidget /> : <OnAirSkeleton />;
}

const styles = StyleSheet.create({
  stage: {
    aspectRatio: 16 / 9,
    overflow: 'hidden',
    borderRadius: radius.lg,
    backgroundColor: color.stage,
  },
});
