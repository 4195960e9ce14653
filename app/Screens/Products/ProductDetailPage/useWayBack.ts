import type { ProductDetailParams } from '@/foundation/navigation/params/catalogue';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { wayBack } from './model/wayBack';
import { forgetProductChain } from './productChain';

/** Takes the phone's back key, and returns the same way out for the header's arrow. */
export function useWayBack(params: ProductDetailParams) {
  const { navigate, goBack } = useNavigate();

  function leave() {
    const origin = wayBack(params);
    if (origin) navigate(...origin);
    else goBack();
    void forgetProductChain();
  }

  useHardwareBack(leave);
  return leave;
}
