import { View, type ViewProps } from 'react-native';
import { color } from '@/foundation/theme/tokens';

export function Divider({ style }: Pick<ViewProps, 'style'>) {
  return <View style={[{ height: 1, backgroundColor: color.line }, style]} />;
}
