import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Line } from 'react-native-svg';
import { Icon } from '@/components/basics/Icon';
import { PageTitle } from '@/components/basics/PageTitle';
import { Text } from '@/components/basics/Text';
import { duration, entrance } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';

const BADGE = 56;
const NOTCH = 20;

interface ReceiptProps {
  title: string;
  sentence: ReactNode;
  /** Below the perforation. */
  children: ReactNode;
}

export function Receipt({ title, sentence, children }: ReceiptProps) {
  return (
    <Animated.View style={[styles.receipt, entrance('rise', duration.stately)]}>
      <View style={styles.paper}>
        <View style={styles.head}>
          <PageTitle variant="title" align="center">
            {title}
          </PageTitle>
          <Text tone="secondary" align="center">
            {sentence}
          </Text>
        </View>
        <Perforation />
        <View style={styles.details}>{children}</View>
      </View>
      <View style={styles.badge}>
        <Icon name="check" size={26} tone="inverse" strokeWidth={2.6} />
      </View>
    </Animated.View>
  );
}

function Perforation() {
  return (
    <View aria-hidden style={styles.perforation}>
      <View style={[styles.notch, styles.leftNotch]} />
      <View style={styles.rule}>
        <Svg width="100%" height={2}>
          <Line x2="100%" y1={1} y2={1} stroke={color.lineStrong} strokeDasharray="5 5" />
        </Svg>
      </View>
      <View style={[styles.notch, styles.rightNotch]} />
    </View>
  );
}

const outline = { borderWidth: 1, borderColor: color.line };

const styles = StyleSheet.create({
  receipt: { paddingTop: BADGE / 2 },
  paper: { ...outline, borderRadius: radius.xl, backgroundColor: color.surface },
  badge: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: color.page,
    borderRadius: radius.pill,
    backgroundColor: color.success,
  },
  head: {
    gap: space.sm,
    padding: space.xl,
    paddingTop: BADGE / 2 + space.md,
    paddingBottom: space.md,
  },
  details: { gap: space.md, padding: space.xl, paddingTop: space.md },
  // The notches lie over the paper's outline, and so cut it.
  perforation: { flexDirection: 'row', alignItems: 'center', gap: space.sm, marginHorizontal: -1 },
  rule: { flex: 1 },
  notch: { ...outline, width: NOTCH / 2, height: NOTCH, backgroundColor: color.page },
  leftNotch: { borderLeftWidth: 0, borderTopRightRadius: NOTCH, borderBottomRightRadius: NOTCH },
  rightNotch: { borderRightWidth: 0, borderTopLeftRadius: NOTCH, borderBottomLeftRadius: NOTCH },
});
