import { useRef, useState } from 'react';
import { AppConfiguration } from '@/foundation/configuration';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { useLiveMessages } from '@/platform/realtime/useLiveMessages';
import { GetLiveTvAuctionAction, GetLiveTvAuctionClearAction } from '@/state/actions/liveTv';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import {
  onMessage,
  onRecord,
  type ChannelOptions,
  type ChannelState,
  type Transition,
} from './channel';

/** The on-air record and its live values, kept current while the screen is focused. */
export function useChannel(options: ChannelOptions, onLoaded?: () => void) {
  const dispatch = useAppDispatch();
  const { isInFront } = useNavigate();
  const [state, setState] = useState<ChannelState>({ phase: 'loading' });
  // Messages can come faster than renders.
  const latest = useRef(state);

  // The item's place, or the payment sheet, tells of every failure.
  const request = useRequest(GetLiveTvAuctionAction, { onFailure() {} });

  function update(next: ChannelState) {
    latest.current = next;
    setState(next);
  }

  /** Resolves false if a request that it called for has failed or been replaced. */
  async function apply(transition: Transition, keepsItem = false) {
    let next = transition;
    while (next.effect === 'request') {
      request.reset();
      update({ ...next.state, backlog: [] });
      const outcome = await request.send();
      if (outcome.kind === 'dropped') return false;
      onLoaded?.();
      if (outcome.kind !== 'success') {
        const stays = keepsItem && latest.current.phase === 'ready';
        update(stays ? { ...latest.current, backlog: undefined } : { phase: 'failed' });
        return false;
      }
      next = onRecord(latest.current, outcome.result.data?.data?.liveTv, options);
    }

    if (next.effect === 'abort') {
      request.reset();
      dispatch(GetLiveTvAuctionClearAction());
    }
    update(next.state);
    return true;
  }

  /**
   * What is on show stays, and can be bought, until the response arrives. With `keepsItem` it also
   * outlasts a failure.
   */
  function reload({ keepsItem = false } = {}) {
    const { phase } = latest.current;
    const next = phase === 'failed' ? { phase: 'loading' as const } : latest.current;
    return apply({ state: next, effect: 'request' }, keepsItem);
  }

  useOnFocus(() => {
    void reload();
    return () => {
      request.reset();
      // The price on show must not seem to change meanwhile.
      update({ ...latest.current, phase: 'loading', backlog: undefined });
    };
  });

  useOnWake(() => void reload());

  useLiveMessages([AppConfiguration.pubNubLiveTVChannel], (message) => {
    if (isInFront()) void apply(onMessage(latest.current, message, options));
  });

  return {
    state,
    /** Ahead of `state` until the next render. */
    latestState: () => latest.current,
    isReloading: state.backlog !== undefined,
    reload,
  };
}
