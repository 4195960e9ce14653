import type { ApiResponse } from '@/foundation/records/common';

export type SwitchOutcome<Data> =
  { kind: 'success'; result: ApiResponse<Data> } | { kind: 'refused' | 'failure' | 'dropped' };

/** The drawer and the settings page share this queue, so that no status overtakes a change. */
export const fastBuySwitchOptions = { queue: 'fastBuySwitch' };
