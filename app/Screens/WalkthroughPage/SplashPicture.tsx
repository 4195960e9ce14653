import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/components/basics/Text';
import { AppConstant } from '@/foundation/constants/retailer';
import { IMAGES } from '@/foundation/theme/images';
import { color, space } from '@/foundation/theme/tokens';

const YEAR = new Date().getFullYear();

export function SplashPicture() {
  const insets = useSafeAreaInsets();

  return (
    <View style={styles.page}>
      <Image
        source={IMAGES.splash}
        contentFit="cover"
        contentPosition="bottom"
        alt=""
        style={StyleSheet.absoluteFill}
      />
      <Image
        source={IMAGES.logo}
        contentFit="contain"
        alt={AppConstant.AppName}
        style={styles.logo}
      />
      <Text
        variant="caption"
        tone="secondary"
        numberOfLines={1}
        style={[styles.notice, { bottom: insets.bottom + space.lg }]}
      >
        © {YEAR} {AppConstant.AppName}. All rights reserved.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: color.surface },
  logo: { width: 258, height: 200 },
  notice: { position: 'absolute' },
});
