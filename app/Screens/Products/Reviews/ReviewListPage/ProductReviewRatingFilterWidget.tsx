/*
 * Heads the list of reviews with their count and the buttons to filter, sort and reset. It holds
 * no state: the choices in force come in as names, and each press goes straight to the parent's
 * handler. The same list of names decides whether the reset link can be pressed and whether the
 * caption with the choices appears.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

interface FilterWidgetProps {
  /** Unknown until the first answer. */
  reviewCount?: number;
  /** The names of the stars and the order in force. */
  applied: string[];
  onPressProductReviewRatingFilter: () => void;
  onPressProductReviewRatingSort: () => void;
  onPressProductReviewRatingResetFilter: () => void;
}

/**
 * The long handler names are shortened here for use in the markup below.
 */
export function ProductReviewRatingFilterWidget({
  reviewCount,
  applied,
  onPressProductReviewRatingFilter: onFilter,
  onPressProductReviewRatingSort: onSort,
  onPressProductReviewRatingResetFilter: onReset,
}: FilterWidgetProps) {
  const texts = useLocalization().localize.reviewRating;
  // Compares with undefined so that a known count of 0 still shows as " (0)", while an unknown
  // count leaves the title bare.
  const count = reviewCount === undefined ? '' : ` (${reviewCount})`;

  // With nothing applied the reset link stays in place but disabled, so the title row keeps its
  // layout. The caption, in contrast, is left out altogether.
  return (
    <View style={styles.bar}>
      <View style={styles.titleRow}>
        <Text role="heading" variant="subtitle" style={styles.title}>
          {texts.customerReviews + count}
        </Text>
        <Button
          title={texts.resetFilter}
          variant="link"
          size="small"
          disabled={applied.length === 0}
          onPress={onReset}
        />
      </View>
      <ButtonRow>
        <Button
          title={texts.filter}
          icon="filter"
          variant="quiet"
          size="medium"
          onPress={onFilter}
        />
        <Button title={texts.sort} icon="sort" variant="quiet" size="medium" onPress={onSort} />
      </ButtonRow>
      {applied.length > 0 && (
        <Text variant="caption" tone="secondary" style={styles.applied}>
          {applied.join(' · ')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: space.sm },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  title: { flex: 1 },
  applied: { marginTop: space.xs },
});
