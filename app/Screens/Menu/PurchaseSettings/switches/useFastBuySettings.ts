import type { FastBuyStatus } from '@/foundation/records/fastBuy';
import { FastBuyEnableAction, FastBuyStatusGetAction } from '@/state/actions/product';
import { useRequest } from '@/state/useRequest';
import { showRefusal, useFeatureSwitch } from './useFeatureSwitch';

/** The queue makes a status request wait for a change, also for one from an earlier visit. */
const options = { queue: 'fastBuySettings', onSettled: showRefusal };

const readStatus = ({ enabled, ...defaults }: FastBuyStatus) => ({ ...defaults, isOn: enabled });

export function useFastBuySettings() {
  const status = useRequest(FastBuyStatusGetAction, options);
  const change = useRequest(FastBuyEnableAction, options);

  return useFeatureSwitch({
    status,
    sendChange: (enabled) => change.send({ enabled }),
    readStatus,
    readChange: readStatus,
  });
}
