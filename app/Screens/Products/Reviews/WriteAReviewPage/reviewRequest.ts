import type { FormValues } from '@/components/fields/checks';
import { mainPictureOf } from '@/features/product/productFacts';
import { AppConfiguration } from '@/foundation/configuration';
import type { ReviewedProduct, ReviewScreenParams } from '@/foundation/navigation/params/catalogue';
import { pathSegment } from '@/foundation/queries';
import type { YotPoReviewRequest } from '@/foundation/records/reviews';

export type ReviewField = 'nickName' | 'email' | 'title' | 'review';

export const pictureOf = ({ images }: ReviewedProduct) =>
  typeof images === 'string' ? images : mainPictureOf({ images });

const webShopAddress = (sku: string) =>
  `${AppConfiguration.deepLinkBseUrl}/Marvix/p/${pathSegment(sku)}.html`;

const aboutProduct = (sku: string, product: ReviewedProduct): YotPoReviewRequest => ({
  sku,
  product_title: product.name,
  product_url: product.link || webShopAddress(product.sku ?? sku),
  product_image_url: pictureOf(product),
});

export const reviewRequest = (
  { productSKU, product }: ReviewScreenParams['WriteAReview'],
  rating: number,
  { nickName, email, title, review }: FormValues<ReviewField>,
): YotPoReviewRequest => ({
  appkey: AppConfiguration.yotpoKey,
  ...(productSKU && product && aboutProduct(productSKU, product)),
  review_score: rating,
  display_name: nickName,
  email,
  review_title: title,
  review_content: review,
});
