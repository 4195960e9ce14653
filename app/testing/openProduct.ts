import { screen } from '@testing-library/react-native';
import type { ProductDetailParams } from '@/foundation/navigation/params/catalogue';
import type { ProductDetailRecord } from '@/foundation/records/product';
import { APIService } from '@/services/api/APIService';
import { renderApp } from './openApp';
import { openShop } from './openShop';

export const DETAIL = { path: '/api/v1/product/detail/*' };

export interface ProductVisit extends Partial<ProductDetailParams> {
  as?: NonNullable<Parameters<typeof openShop>[0]>['as'];
  /** What the shop is to answer differently about the product. */
  changed?: (record: ProductDetailRecord) => object;
}

/** The whole app on a product's page, once everything on it has loaded. */
export async function openProduct({ sku }: { sku: string }, visit: ProductVisit = {}) {
  const { as, changed, ...params } = visit;
  const opened = await openShop({ as });
  if (changed) {
    const record = (await APIService.productDetail({ productID: sku })).result.data.data;
    opened.shop.stubCall({ ...DETAIL, data: { ...record, ...changed(record) } });
  }
  await renderApp(opened, ['ProductDetail', { sku, ...params }]);
  await opened.networkIdle();
  await screen.findByRole('button', { name: 'Share' });
  return opened;
}
