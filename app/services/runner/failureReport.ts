import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { uxCamLogEvent } from '@/foundation/analytics/uxCamEvents';
import type { APPFirebaseEventNameKeys } from '@/foundation/constants/analyticsNames';
import type { Problem } from '@/foundation/resultEnvelope';

type EventName = (typeof APPFirebaseEventNameKeys)[keyof typeof APPFirebaseEventNameKeys];

export type FailureEvent = Extract<EventName, `${string}_failed`>;

/** Logs only failures with a request id, which can be looked up at the back end. */
export function reportFailure(event: FailureEvent, { reason, requestId }: Problem) {
  if (reason === undefined || requestId === undefined) return;

  const report = { failed_message: reason, request_id: requestId };
  uxCamLogEvent(event, report);
  logCustomEvent(event, report);
}
