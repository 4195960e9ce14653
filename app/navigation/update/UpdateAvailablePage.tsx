import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import UpdatePicture from '@/assets/illustrations/update.svg';
import movingPicture from '@/assets/images/landing/walkthrough.webp';
import { Button } from '@/components/buttons/Button';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { Notice } from '@/components/content/Notice';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';

type Props = {
  noThankButtonStatus: () => void;
  updateButtonStatus: () => void;
  forceUpdate: boolean;
};

export function UpdateAvailablePage({
  noThankButtonStatus,
  updateButtonStatus,
  forceUpdate,
}: Props) {
  const insets = useSafeAreaInsets();
  const isStill = useReducedMotion();

  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <View style={styles.stage}>
        <Image
          source={movingPicture}
          autoplay={!isStill}
          contentFit="cover"
          alt=""
          aria-hidden
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.veil}>
          <View style={styles.card}>
            <Notice
              illustration={<UpdatePicture width={160} height={120} />}
              title="New version available"
              message="Please, update app to new version to continue shopping."
            />
            <ButtonRow>
              {!forceUpdate && (
                <Button variant="secondary" title="No, Thanks" onPress={noThankButtonStatus} />
              )}
              <Button title="Update" onPress={updateButtonStatus} />
            </ButtonRow>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.surface },
  stage: { flex: 1 },
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xl,
    backgroundColor: color.scrim,
  },
  card: {
    width: '100%',
    maxWidth: 400,
    padding: space.xl,
    gap: space.xl,
    borderRadius: radius.xl,
    backgroundColor: color.surface,
    ...shadow.floating,
  },
});
