import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { Icon } from '@/components/basics/Icon';
import { color, radius } from '@/foundation/theme/tokens';
import type { AcceptedBrand } from './cardRules';

const LETTERS = { fill: 'none', strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

const BRANDS: Record<AcceptedBrand, { name: string; drawing: ReactNode }> = {
  visa: {
    name: 'Visa',
    drawing: (
      <Path
        {...LETTERS}
        stroke="#1A1F71"
        strokeWidth={2.4}
        d="m7 10.5 2.6 9 5.4-9M19.2 10.5l-1.8 9M28.5 11c-6-2-7.3 2.8-3.5 4s2 5.8-3.8 4M30 19.5l5.5-9 2.5 9M32 17h5"
      />
    ),
  },
  mastercard: {
    name: 'Mastercard',
    drawing: (
      <G>
        <Circle cx={17.5} cy={15} r={9} fill="#EB001B" />
        <Circle cx={28.5} cy={15} r={9} fill="#F79E1B" />
        <Path fill="#FF5F00" d="M23 7.9a9 9 0 0 1 0 14.2 9 9 0 0 1 0-14.2Z" />
      </G>
    ),
  },
  'american-express': {
    name: 'American Express',
    drawing: (
      <G>
        <Rect width={46} height={30} fill="#1F72CD" />
        <Path
          {...LETTERS}
          stroke={color.inverse}
          strokeWidth={1.8}
          d="m5 19 3.5-8 3.5 8M6.3 16.6h4.4M15 19v-8l3.5 6.5L22 11v8M31 11h-5.5v8H31M25.5 15h4.5M34 11l6.5 8M40.5 11 34 19"
        />
      </G>
    ),
  },
  discover: {
    name: 'Discover',
    drawing: (
      <G>
        <Path fill="#F58220" d="M46 18v12H12c14-2 26-6 34-12Z" />
        <Circle cx={23.5} cy={13} r={3} fill="#F58220" />
        <Path
          {...LETTERS}
          stroke={color.ink}
          strokeWidth={1.1}
          d="M4 10.5v5c4.4 0 4.4-5 0-5ZM9.3 10.5v5M14 10.8c-3-1-3.4 1.6-1.4 2.2s1.4 3.2-1.6 2.2M19.4 11a2.4 2.4 0 1 0 0 4M27.5 10.5l2 5 2-5M36 10.5h-2.7v5H36M33.3 13h2.3M38 15.5v-5c3.8 0 3.8 2.8.5 2.8l2.5 2.2"
        />
      </G>
    ),
  },
};

/** A card's brand in a small frame; a plain card where there is none. */
export function BrandIcon({ brand }: { brand: AcceptedBrand | undefined }) {
  if (!brand) {
    return (
      <View aria-hidden style={styles.frame}>
        <Icon name="card" size={20} tone="muted" />
      </View>
    );
  }
  return (
    <View accessible role="img" aria-label={BRANDS[brand].name} style={styles.frame}>
      <Svg width={46} height={30} viewBox="0 0 46 30">
        {BRANDS[brand].drawing}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 48,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.sm,
    backgroundColor: color.surface,
  },
});
