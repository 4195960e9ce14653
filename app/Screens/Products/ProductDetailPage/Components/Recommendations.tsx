/*
 * Offers other products below the current one and opens the one that is pressed. The pressed slot
 * goes through the page's choose, then the product being left is added to the chain, and only then
 * is the new page pushed. A loader covers the page while the chain is being written.
 */
import { useState } from 'react';
import { RecommendationWidget } from '@/features/carousels/RecommendationWidget';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { RecommendationSlot } from '@/foundation/records/personalisation';
import { addProductToArray } from '../productChain';
import type { SectionProps } from '../useProductPage';
import { ProductDetailLoader } from './ProductDetailLoader';

/** Each opens on a page of its own, so that going back returns to this product as it was left. */
export function Recommendations({ page, shown, onLeave }: SectionProps & { onLeave: () => void }) {
  const { push } = useNavigate();
  const [isOpening, setIsOpening] = useState(false);
  const { title, slots, choose } = page.recommendations;
  if (slots.length === 0) return null;

  async function open(slot: RecommendationSlot) {
    const product = choose(slot);
    if (!product) return;
    // Goes both into the chain and into the new route, where it is spread last and so wins over
    // equal keys of the product.
    const left = { previousTitle: shown.record.name, previousSku: page.sku };
    setIsOpening(true);
    await addProductToArray(left);
    setIsOpening(false);
    onLeave();
    push('ProductDetail', { ...product, ...left });
  }

  return (
    <>
      <RecommendationWidget
        recommendationTitle={title}
        recommendationProducts={slots}
        onPressRecommendationProduct={open}
      />
      <ProductDetailLoader visible={isOpening} />
    </>
  );
}
