import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';

interface FeedbackHeaderProps {
  title: string;
  search?: boolean;
  onPressBack: () => void;
}

export function FeedbackHeader(props: FeedbackHeaderProps) {
  return (
    <>
      <PromotionalBarWidget />
      <ProductHeaderWidget wishlist cart {...props} />
    </>
  );
}
