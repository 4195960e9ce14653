import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { TitledSection } from '@/features/carousels/TitledSection';
import { space } from '@/foundation/theme/tokens';

interface FeedbackBlockProps {
  title: string;
  /** The way to the whole list. */
  viewAll?: { title: string; onPress: () => void };
  children?: ReactNode;
}

/** The frame of the review block and the question block. It brings the page's side margins. */
export function FeedbackBlock({ title, viewAll, children }: FeedbackBlockProps) {
  return (
    <TitledSection title={title}>
      <View style={styles.content}>
        {children}
        {viewAll && (
          <Button
            {...viewAll}
            label={`${viewAll.title}, ${title}`}
            variant="quiet"
            iconEnd="chevronRight"
          />
        )}
      </View>
    </TitledSection>
  );
}

const styles = StyleSheet.create({ content: { gap: space.md, marginHorizontal: space.lg } });
