import { useRef, useState } from 'react';
import { AppConfiguration } from '@/foundation/configuration';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { refusalOf } from '@/foundation/refusal';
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

  const request = useRequest(GetLiveTvAuctionAction);

  function update(next: ChannelState) {
    latest.current = next;
    setState(next);
  }

  async function apply(transition: Transition): Promise<void> {
    const { state: next, effect } = transition;
    if (!effect) return update(next);

    request.reset();
    update({ ...next, backlog: effect === 'request' ? [] : undefined });
    if (effect === 'abort') return void dispatch(GetLiveTvAuctionClearAction());

    const outcome = await request.send();
    if (outcome.kind === 'dropped') return;
    onLoaded?.();
    if (outcome.kind === 'failure' || refusalOf(outcome.result)) return update({ phase: 'failed' });
    return apply(onRecord(latest.current, outcome.result.data?.data?.liveTv, options));
  }

  /** What is on show stays, and can be bought, until the response arrives. */
  function reload() {
    const { phase } = latest.current;
    const next = phase === 'failed' ? { phase: 'loading' as const } : latest.current;
    return apply({ state: next, effect: 'request' });
  }

  useOnFocus(() => {
    void reload();
    return () => {
      request.reset();
      update({ phase: 'loading', record: latest.current.record });
    };
  });

  useOnWake(() => void reload());

  useLiveMessages([AppConfiguration.pubNubLiveTVChannel], (message) => {
    if (isInFront()) void apply(onMessage(latest.current, message, options));
  });

  return { phase: state.phase, record: state.record, live: state.live, reload };
}
