import { Dimensions } from 'react-native';

/** The window at start. What must follow a rotation or a resize uses `useWindowDimensions`. */
export const { height: deviceHeight, width: deviceWidth } = Dimensions.get('window');
