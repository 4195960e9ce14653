import { ProductMessageWidget } from '@/components/overlays/ProductMessageWidget';
import { useLocalization } from '@/foundation/localization/useLocalization';

interface FastBuyHintProps {
  title?: string;
  message?: string;
  /** "enable" asks the shopper to set Fast Buy up; without it the hint only informs. */
  type?: 'enable';
  onPressGotIt: () => void;
}

/** The content of a sheet about Fast Buy. */
export function FastBuyHintWidget({ type, ...hint }: FastBuyHintProps) {
  const { localize } = useLocalization();
  const invitation = { from: 'notify', buttonText: localize.fPCProductDetail.enableNow };
  return <ProductMessageWidget icon="bolt" {...hint} {...(type === 'enable' && invitation)} />;
}
