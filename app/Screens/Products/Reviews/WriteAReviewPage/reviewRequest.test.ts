import { AppConfiguration } from '@/foundation/configuration';
import { reviewRequest } from './reviewRequest';

const typed = { nickName: 'Ada', email: 'ada@example.com', title: 'Blue', review: 'Very.' };
const written = {
  appkey: AppConfiguration.yotpoKey,
  review_score: 4,
  display_name: 'Ada',
  email: 'ada@example.com',
  review_title: 'Blue',
  review_content: 'Very.',
};
const inWebShop = (sku: string) => `${AppConfiguration.deepLinkBseUrl}/Marvix/p/${sku}.html`;

it.each([
  [
    'a product',
    { sku: '71', link: 'https://shop/ring', images: { swatch: [{ url: 'a?w=46&h=46' }] } },
    { product_url: 'https://shop/ring', product_image_url: 'a?w=46&h=46' },
  ],
  [
    'a product without link or pictures',
    { sku: '71', link: '', images: { swatch: [] } },
    { product_url: inWebShop('71') },
  ],
  ["an order's line", { images: 'b' }, { product_url: inWebShop('7'), product_image_url: 'b' }],
])('describes %s', (_, product, about) => {
  const params = { productSKU: '7', product: { name: 'Ring', ...product } };
  expect(reviewRequest(params, 4, typed)).toEqual({
    ...written,
    ...about,
    sku: '7',
    product_title: 'Ring',
  });
});

it('names no product unless it has both the sku and the record', () => {
  expect(reviewRequest({ productSKU: '7' }, 4, typed)).toEqual(written);
});
