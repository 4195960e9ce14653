import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/components/basics/Text';
import { color, radius, space } from '@/foundation/theme/tokens';
import { LanguageBottomSheet } from './LanguageBottomSheet';
import { SplashPicture } from './SplashPicture';

export function LanguageSelectionPage() {
  const insets = useSafeAreaInsets();

  return (
    <>
      <SplashPicture />
      <Text
        variant="section"
        tone="danger"
        style={[styles.welcome, { top: insets.top + space.huge }]}
      >
        Welcome to marvix
      </Text>
      <LanguageBottomSheet />
    </>
  );
}

const styles = StyleSheet.create({
  welcome: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    borderRadius: radius.pill,
    backgroundColor: color.glass,
  },
});
