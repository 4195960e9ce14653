import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { forgetProductChain } from './productChain';

/** Takes the phone's back key, and returns the same way out for the header's arrow. */
export function useWayBack() {
  const { goBack } = useNavigate();

  function leave() {
    goBack();
    void forgetProductChain();
  }

  useHardwareBack(leave);
  return leave;
}
