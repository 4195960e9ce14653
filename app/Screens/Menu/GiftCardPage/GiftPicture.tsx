import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '@/components/basics/Card';

/** An illustration in a tinted band as wide as the page. */
export function GiftPicture({ children }: { children: ReactNode }) {
  return (
    <Card tinted flush aria-hidden style={styles.band}>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  band: { alignItems: 'center' },
});
