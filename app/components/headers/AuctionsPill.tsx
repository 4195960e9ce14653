/*
 * Draws a small, quiet button with a gavel and the pill radius; the caller supplies title and
 * press, and its style is applied last.
 */
import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/components/buttons/Button';
import { radius } from '@/foundation/theme/tokens';

/** A header's way to all auctions. */
export function AuctionsPill({
  style,
  ...button
}: Pick<ButtonProps, 'title' | 'onPress' | 'style'>) {
  return (
    <Button icon="gavel" variant="quiet" size="small" style={[styles.pill, style]} {...button} />
  );
}

const styles = StyleSheet.create({ pill: { borderRadius: radius.pill } });
