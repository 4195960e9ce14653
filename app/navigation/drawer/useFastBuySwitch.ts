import { useEffect, useState } from 'react';
import { hasAllDefaults } from '@/features/fastBuy/fastBuyRules';
import { fastBuySwitchOptions } from '@/features/fastBuy/switchRequests';
import type { FastBuyStatus } from '@/foundation/records/fastBuy';
import {
  FastBuyEnableAction,
  FastBuyEnableClearAction,
  FastBuyStatusGetAction,
  FastBuyStatusGetClearAction,
} from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';

/** Each opening of the menu starts from the shop's own word on Fast Buy. */
export function useFastBuySwitch(isOpenMenu: boolean) {
  const dispatch = useAppDispatch();
  const [confirmed, setConfirmed] = useState(false);

  function onSuccess({ result }: { result: { data?: Partial<FastBuyStatus> } }) {
    const enabled = result.data?.enabled;
    if (typeof enabled === 'boolean') setConfirmed(enabled);
  }
  const status = useRequest(FastBuyStatusGetAction, { ...fastBuySwitchOptions, onSuccess });
  const change = useRequest(FastBuyEnableAction, { ...fastBuySwitchOptions, onSuccess });

  const { send: loadStatus, reset: forgetStatus } = status;
  useEffect(() => {
    if (!isOpenMenu) return;
    void loadStatus();
    return () => {
      forgetStatus();
      dispatch(FastBuyEnableClearAction());
      dispatch(FastBuyStatusGetClearAction());
    };
  }, [isOpenMenu, loadStatus, forgetStatus, dispatch]);

  async function turn(enabled: boolean) {
    const { kind } = await change.send({ enabled });
    if (kind === 'refused' || kind === 'failure') void loadStatus();
  }

  return {
    isLoading: status.pending,
    /** The request has ended without a status. */
    hasFailed: Boolean(status.failure || (status.result && !status.result.data)),
    retry: () => void loadStatus(),
    isSetUp: hasAllDefaults(status.result?.data),
    /** It moves at once, and goes back by itself if the change fails. */
    isOn: change.pendingFor.at(-1)?.enabled ?? confirmed,
    isTurning: change.pending,
    turn: (enabled: boolean) => void turn(enabled),
  };
}
