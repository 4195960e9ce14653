import { StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { color } from '@/foundation/theme/tokens';

const FLAGS = {
  USA: (
    <G>
      <Path
        stroke="#B22234"
        strokeWidth={2}
        d="M0 1h39M0 5h39M0 9h39M0 13h39M0 17h39M0 21h39M0 25h39"
      />
      <Path fill="#3C3B6E" d="M0 0h18v14H0Z" />
      <Path
        stroke={color.inverse}
        strokeWidth={1.4}
        strokeLinecap="round"
        strokeDasharray="0.01 4"
        d="M3 3h13M5 5.7h9M3 8.4h13M5 11.1h9"
      />
    </G>
  ),
  CANADA: (
    <G fill="#D52B1E">
      <Path d="M0 0h9v26H0ZM30 0h9v26h-9Z" />
      <Path d="m19.5 4.5 1.6 3 1.8-.8-.8 5.2 2.2-2.3.6 1.3 2.4-.4-.9 2.9 1 .6-4.2 3.4.4 1.5-3.6-.5v3.4h-1v-3.4l-3.6.5.4-1.5-4.2-3.4 1-.6-.9-2.9 2.4.4.6-1.3 2.2 2.3-.8-5.2 1.8.8Z" />
    </G>
  ),
};

export type Country = keyof typeof FLAGS;

export function CountryFlag({ country }: { country: Country }) {
  return (
    <View aria-hidden style={styles.flag}>
      <Svg width={24} height={16} viewBox="0 0 39 26">
        {FLAGS[country]}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  flag: {
    overflow: 'hidden',
    borderRadius: 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: color.line,
    backgroundColor: color.surface,
  },
});
