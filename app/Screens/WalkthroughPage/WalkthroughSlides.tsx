import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Carousel } from '@/components/media/Carousel';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

const TURN_MS = 1000;

export function WalkthroughSlides() {
  const { walkthrough } = useLocalization().localize;
  const slides = [
    { title: walkthrough.titleOne, description: walkthrough.descriptionOne },
    { title: walkthrough.titleTwo, description: walkthrough.descriptionTwo },
    { title: walkthrough.titleThree, description: walkthrough.descriptionThree },
  ];

  return (
    <Carousel
      items={slides}
      height={60}
      dots="under"
      dotsLook="dashes"
      turnDuration={TURN_MS}
      renderItem={({ title, description }) => (
        <View style={styles.slide}>
          <Text role="heading" variant="subtitle" align="center">
            {title}
          </Text>
          <Text variant="caption" tone="secondary" align="center" numberOfLines={2}>
            {description}
          </Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  slide: { gap: space.xs, paddingHorizontal: space.lg, userSelect: 'none' },
});
