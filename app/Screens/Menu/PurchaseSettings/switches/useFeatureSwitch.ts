import { useState } from 'react';
import { hasAllDefaults } from '@/features/fastBuy/fastBuyRules';
import type { SwitchOutcome } from '@/features/fastBuy/switchRequests';
import { useOneAtATime } from '@/foundation/hooks/useOneAtATime';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { OrderingDefaults } from '@/foundation/records/fastBuy';
import { useOnSignOut } from '@/state/listening';
import { useOnDefaultsChanged } from './useOnDefaultsChanged';

export type FeatureSwitch = ReturnType<typeof useFeatureSwitch>;

interface Status extends Partial<OrderingDefaults> {
  isOn?: boolean;
}

interface SwitchRequests<Data, ChangeData> {
  status: { send: () => Promise<SwitchOutcome<Data>>; pending: boolean };
  sendChange: (isOn: boolean) => Promise<SwitchOutcome<ChangeData>>;
  readStatus: (data: Data) => Status;
  /** Without it, the status is requested again after every change. */
  readChange?: (data: ChangeData) => Status;
}

/**
 * The on/off state of Fast Buy or Auto Pay and its prerequisites, loaded at every focus. A change
 * shows at once and is taken back if it fails.
 */
export function useFeatureSwitch<Data, ChangeData>(requests: SwitchRequests<Data, ChangeData>) {
  const [status, setStatus] = useState<Status>();
  const [requested, setRequested] = useState<boolean>();
  const [hasLoadFailed, setHasLoadFailed] = useState(false);
  const [wasTried, setWasTried] = useState(false);
  const { run, busy } = useOneAtATime(requests.status.pending);

  async function reload() {
    setHasLoadFailed(false);
    const outcome = await requests.status.send();
    if (outcome.kind === 'dropped') return;

    const response = outcome.kind === 'success' ? outcome.result : undefined;
    if (response) setStatus(response.data ? requests.readStatus(response.data) : {});
    setHasLoadFailed(!response);
  }

  async function change(isOn: boolean) {
    setRequested(isOn);
    const outcome = await requests.sendChange(isOn);
    setRequested(undefined);
    if (outcome.kind === 'dropped') return;

    const response = outcome.kind === 'success' ? outcome.result : undefined;
    if (response?.data && requests.readChange) return setStatus(requests.readChange(response.data));
    if (response) setStatus((last) => ({ ...last, isOn }));
    await reload();
  }

  useOnFocus(() => void reload());
  useOnWake(() => void reload());
  useOnDefaultsChanged(() => void reload());
  useOnSignOut(() => setStatus(undefined));

  // What is on can always be switched off, whatever has gone missing meanwhile.
  const canToggle = status?.isOn === true || hasAllDefaults(status);
  return {
    /** What the server last reported. Nothing until a response has come. */
    status,
    /** The state to show, which is the requested one during a change. */
    isOn: requested ?? status?.isOn,
    /** The first load has failed. */
    failed: hasLoadFailed && !status,
    reload: () => void reload(),
    /** A request is under way, and no change is accepted. */
    busy,
    /** The customer wanted to switch it on, but something is missing. */
    wasTriedInVain: wasTried && !canToggle,
    toggle() {
      setWasTried(true);
      if (canToggle) void run('switch', () => change(status?.isOn !== true));
      // What is missing here may have been added on another device.
      else void reload();
    },
  };
}
