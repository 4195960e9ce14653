/*
 * Names the fields of the question form and turns their values, with the product, into the request
 * that is posted.
 */
import type { FormValues } from '@/components/fields/checks';
import { AppConfiguration } from '@/foundation/configuration';
import type { ReviewedProduct } from '@/foundation/navigation/params/catalogue';
import type { PostQuestionRequest } from '@/foundation/records/reviews';

export type QuestionField = 'name' | 'email' | 'questionAnswer';

/**
 * The product may be undefined; its sku and title are then sent as empty text and not left out.
 */
export const questionRequest = (
  { name, email, questionAnswer }: FormValues<QuestionField>,
  product: ReviewedProduct | undefined,
): PostQuestionRequest => ({
  product_tags: '1',
  review_content: questionAnswer,
  display_name: name,
  email,
  appkey: AppConfiguration.yotpoKey,
  sku: product?.sku ?? '',
  product_title: product?.name ?? '',
  product_url: `${AppConfiguration.deepLinkBseUrl}/`,
});
