/*
 * Frames any content in a card with a byline above it, which appears if there is an author or a
 * date to show.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';
import { showDate } from '@/foundation/time';

interface FeedbackCardProps {
  author?: string;
  /** ISO 8601. */
  writtenAt?: string;
  children: ReactNode;
}

/** A review or a question, under who wrote it and when. */
export function FeedbackCard({ author, writtenAt, children }: FeedbackCardProps) {
  // The byline depends on this text rather than on writtenAt, so an empty result with no author
  // leaves no blank line.
  const date = showDate(writtenAt);
  return (
    <Card role="article">
      {author || date ? (
        <View style={styles.byline}>
          <Text variant="captionStrong" numberOfLines={1} style={styles.author}>
            {author}
          </Text>
          <Text variant="caption" tone="secondary">
            {date}
          </Text>
        </View>
      ) : null}
      {children}
    </Card>
  );
}

/**
 * The author takes all free width, even when empty, which keeps the date at the right edge.
 */
const styles = StyleSheet.create({
  byline: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  author: { flex: 1 },
});
