/*
 * Shows the message of an applied coupon with an emblem that wiggles and a button that hands
 * control back to the caller. The message is also passed on as an announcement, and the wiggle is
 * left out for users who prefer reduced motion.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Notice } from '@/components/content/Notice';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { CartData } from '@/foundation/records/cart';
import { space } from '@/foundation/theme/tokens';

/**
 * Three runs of 500 ms last 1.5 seconds. With no frames at 0% and 100%, each run starts and ends
 * at the emblem's own resting style.
 */
const wiggle = {
  animationName: {
    '25%': { transform: [{ rotate: '-12deg' }, { scale: 1.1 }] },
    '75%': { transform: [{ rotate: '12deg' }, { scale: 1.1 }] },
  },
  animationDuration: 500,
  animationIterationCount: 3,
};

interface Props {
  couponMessageData: CartData['couponMessage'];
  onPressOffersAppliedYAY: () => void;
}

export function CartOfferAppliedWidget({ couponMessageData, onPressOffersAppliedYAY }: Props) {
  const texts = useLocalization().localize.fPCCart;
  const isStill = useReducedMotion();
  // A missing message becomes an empty object, so the sheet can still render its fixed text and
  // button.
  const { title, description } = couponMessageData ?? {};
  // The title is announced only when there is no description.
  useAnnouncement(description || title);
  return (
    <>
      <View style={styles.words}>
        {title ? (
          <Text tone="secondary" align="center">
            {title}
          </Text>
        ) : null}
        <Notice title={description} />
        <Animated.View style={[styles.emblem, !isStill && wiggle]}>
          <Notice icon="percent" tone="success" />
        </Animated.View>
        <Notice message="Keep looking out for more exciting offers and save more with each order." />
      </View>
      <Button title={texts.yay} onPress={onPressOffersAppliedYAY} />
    </>
  );
}

const styles = StyleSheet.create({
  words: { gap: space.xs },
  emblem: { alignSelf: 'center', marginTop: space.md },
});
