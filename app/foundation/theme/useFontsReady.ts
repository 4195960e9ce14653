import { OpenSans_400Regular } from '@expo-google-fonts/open-sans/400Regular';
import { OpenSans_600SemiBold } from '@expo-google-fonts/open-sans/600SemiBold';
import { OpenSans_700Bold } from '@expo-google-fonts/open-sans/700Bold';
import { FontDisplay, useFonts } from 'expo-font';
import { Platform } from 'react-native';

const FONT_FILES = {
  'OpenSans-Regular': { uri: OpenSans_400Regular, display: FontDisplay.SWAP },
  'OpenSans-SemiBold': { uri: OpenSans_600SemiBold, display: FontDisplay.SWAP },
  'OpenSans-Bold': { uri: OpenSans_700Bold, display: FontDisplay.SWAP },
};

/**
 * Loads the packaged fonts and says when text may be drawn. A phone never redraws a text whose font
 * came late, so it waits; a browser does, so it needn't. A font that fails holds nothing up.
 */
export function useFontsReady() {
  const [loaded, failure] = useFonts(FONT_FILES);
  return loaded || failure !== null || Platform.OS === 'web';
}
