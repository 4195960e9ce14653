import { fastBuySwitchOptions } from '@/features/fastBuy/switchRequests';
import type { FastBuyStatus } from '@/foundation/records/fastBuy';
import { FastBuyEnableAction, FastBuyStatusGetAction } from '@/state/actions/product';
import { useRequest } from '@/state/useRequest';
import { useFeatureSwitch } from './useFeatureSwitch';

const readStatus = ({ enabled: isOn, ...defaults }: FastBuyStatus) => ({ ...defaults, isOn });

export function useFastBuySettings() {
  const status = useRequest(FastBuyStatusGetAction, fastBuySwitchOptions);
  const change = useRequest(FastBuyEnableAction, fastBuySwitchOptions);

  return useFeatureSwitch({
    status,
    sendChange: (enabled) => change.send({ enabled }),
    readStatus,
    readChange: readStatus,
  });
}
