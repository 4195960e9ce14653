import { Sheet } from '@/components/overlays/Sheet';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { FastBuyHintWidget } from './FastBuyHintWidget';

interface Props {
  open: boolean;
  onClose: () => void;
}

/** For a shopper who has reached for Fast Buy before setting it up. Leads to its settings. */
export function EnableFastBuySheet({ open, onClose }: Props) {
  const { navigate } = useNavigate();

  function openSettings() {
    onClose();
    navigate('FastBuy');
  }

  return (
    <Sheet open={open} onClose={onClose} label="Fast Buy">
      <FastBuyHintWidget
        type="enable"
        message="Enable Fast Buy to use this feature."
        onPressGotIt={openSettings}
      />
    </Sheet>
  );
}
