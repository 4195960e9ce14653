import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { FieldError } from '@/components/fields/FieldError';
import { PrimaryMultilineTextInput, PrimaryTextInput } from '@/components/fields/textInputs';
import { Picture } from '@/components/media/Picture';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ReviewedProduct } from '@/foundation/navigation/params/catalogue';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { radius, space } from '@/foundation/theme/tokens';
import { FeedbackHeader } from '../FeedbackHeader';
import { ProductRatingWidget } from './ProductRatingWidget';
import { pictureOf } from './reviewRequest';
import { useReviewForm } from './useReviewForm';

/** A route that is given another product starts afresh: what was written is not about that one. */
export function ProductWriteAReviewPage({ params }: ScreenProps<'WriteAReview'>) {
  return <ReviewForm key={params.productSKU} params={params} />;
}

function ReviewForm({ params }: ScreenProps<'WriteAReview'>) {
  const { goBack } = useNavigate();
  const texts = useLocalization().localize.writeAReview;
  const form = useReviewForm(params);

  return (
    <Screen
      scroll
      narrow
      header={<FeedbackHeader title="Ratings & Reviews" search onPressBack={goBack} />}
      footer={
        <>
          <FieldError error={form.problem} />
          <Button title={texts.buttonTitleSubmit} busy={form.isPosting} onPress={form.submit} />
        </>
      }
    >
      {params.product && <ProductSummary product={params.product} />}
      <ProductRatingWidget
        title={texts.data.howWouldYouRate}
        rating={form.rating}
        error={form.ratingError}
        onRatingFinish={form.rate}
      />
      {form.isReady && (
        <>
          <PrimaryTextInput {...form.field('nickName')} />
          {form.asksForEmail && <PrimaryTextInput {...form.field('email')} />}
          <PrimaryTextInput {...form.field('title')} />
          <PrimaryMultilineTextInput {...form.field('review')} />
        </>
      )}
      <PrimaryLoader visible={form.isPosting} />
    </Screen>
  );
}

function ProductSummary({ product }: { product: ReviewedProduct }) {
  return (
    <>
      <View style={styles.summary}>
        <Picture uri={pictureOf(product)} width={72} radius={radius.md} />
        <Text tone="secondary" numberOfLines={3} style={styles.name}>
          {product.name}
        </Text>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  name: { flex: 1 },
});
