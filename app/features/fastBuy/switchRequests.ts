import { showSnackbar } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import { refusalOf } from '@/foundation/refusal';

export type SwitchOutcome<Data> =
  { kind: 'success'; result: ApiResponse<Data> } | { kind: 'failure' } | { kind: 'dropped' };

/** For `onSettled`, so that a refusal is also shown when the page has been left. */
export function showRefusal(outcome: SwitchOutcome<unknown>) {
  const refusal = outcome.kind === 'success' && refusalOf(outcome.result);
  if (refusal) showSnackbar(refusal, { length: 'long' });
}

export const acceptedResponse = <Data>(outcome: SwitchOutcome<Data>) =>
  outcome.kind === 'success' && !refusalOf(outcome.result) ? outcome.result : undefined;

/** The drawer and the settings page share this queue, so that no status overtakes a change. */
export const fastBuySwitchOptions = { queue: 'fastBuySwitch', onSettled: showRefusal };
