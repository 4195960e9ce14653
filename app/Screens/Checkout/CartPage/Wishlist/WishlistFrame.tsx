import type { ReactNode } from 'react';
import { Screen } from '@/components/basics/Screen';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { useNavigate } from '@/foundation/navigation/useNavigate';

interface WishlistFrameProps {
  title: string;
  onPressBack?: () => void;
  children: ReactNode;
}

/** The frame of the wishlist and of the pages for collections. */
export function WishlistFrame({ title, onPressBack, children }: WishlistFrameProps) {
  const { goBack } = useNavigate();
  const header = (
    <>
      <PromotionalBarWidget />
      <ProductHeaderWidget title={title} search cart onPressBack={onPressBack ?? goBack} />
    </>
  );
  return <Screen header={header}>{children}</Screen>;
}
