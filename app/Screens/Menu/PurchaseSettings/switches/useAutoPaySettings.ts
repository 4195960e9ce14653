import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { AutoPayStatus } from '@/foundation/records/fastBuy';
import {
  AutoPayEnableDisableAction,
  AutoPayGetBannerSlotAction,
  AutoPayGetBidCountAction,
  AutoPayGetStatusAction,
} from '@/state/actions/auctions';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { useFeatureSwitch } from './useFeatureSwitch';

/** A status request waits for a change, also for one from an earlier visit. */
const queue = 'autoPaySettings';

export function useAutoPaySettings() {
  const dispatch = useAppDispatch();
  const status = useRequest(AutoPayGetStatusAction, { queue });
  const change = useRequest(AutoPayEnableDisableAction, {
    queue,
    onSettled: (outcome) => {
      // The counters hold the ON/OFF pill of the auction page that the customer may be back on.
      if (outcome.kind !== 'dropped') void dispatch(AutoPayGetBidCountAction());
    },
  });
  const banners = useRequest(AutoPayGetBannerSlotAction);

  const featureSwitch = useFeatureSwitch({
    status,
    sendChange: (autoPayEnable) =>
      change.send({ shippingMethod: '0', termsConditions: true, autoPayEnable }),
    readStatus: ({ enable: isOn, ...defaults }: AutoPayStatus) => ({ ...defaults, isOn }),
  });
  useOnFocus(() => void banners.send());

  const bannerType = featureSwitch.status?.isOn === true ? 'enable' : 'disable';
  const slots = banners.result?.data;
  const banner = Array.isArray(slots) ? slots.find(({ type }) => type === bannerType) : undefined;
  return {
    featureSwitch,
    /** The picture for the state that the server last reported. */
    banner: featureSwitch.status && banner?.type === bannerType ? banner : undefined,
  };
}
