import { Dimensions } from 'react-native';

const DRAWN_FOR = { width: 375, height: 812 };
const windowAtStart = Dimensions.get('window');

export const horizontalScale = (x: number) => (windowAtStart.width / DRAWN_FOR.width) * x;

export const verticalScale = (y: number) => (windowAtStart.height / DRAWN_FOR.height) * y;
