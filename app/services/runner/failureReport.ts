import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { uxCamLogEvent } from '@/foundation/analytics/uxCamEvents';
import type { APPFirebaseEventNameKeys } from '@/foundation/constants/analyticsNames';
import type { FailureBody, HttpResponse } from '@/foundation/resultEnvelope';
import type { Rejection } from '@/state/actionRecords';

type EventName = (typeof APPFirebaseEventNameKeys)[keyof typeof APPFirebaseEventNameKeys];

export type FailureEvent = Extract<EventName, `${string}_failed`>;

/** Logs only failures with a request id, which can be looked up at the back end. */
export function reportFailure(event: FailureEvent, rejection: Rejection) {
  const { data: body }: Partial<HttpResponse<FailureBody>> = Object(rejection.error);
  if (body?.message == null || body.requestId == null) return;

  const report = { failed_message: body.message, request_id: body.requestId };
  uxCamLogEvent(event, report);
  logCustomEvent(event, report);
}
