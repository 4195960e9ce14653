/** How a call to the back end or to a partner service ended. */
export const ResultCode = {
  success: 1,
  noContent: 2,
  /** Any other 2xx response, or a 400 response to a DELETE. */
  notAccepted: 3,
  /** A 201 response; only the review services know it. */
  created: 4,
  forbidden: 5,
  /** Any failed status without a code of its own. */
  failed: 6,
  noResponse: 7,
  /** A 401 that remains after the refresh and replay, or a 502. */
  unauthorized: 8,
  /** A 429 response to a POST. */
  tooManyRequests: 11,
  /** A 400 response to a POST, GET or PUT. */
  refused: 13,
  /** A 500 response to a GET. */
  serverError: 14,
} as const;

export type ResultStatus = (typeof ResultCode)[keyof typeof ResultCode];

/** A response without its request, whose settings, headers and body hold secrets. */
export interface HttpResponse<Body = unknown> {
  status: number;
  data: Body;
}

/** What a failed response's body should hold; a proxy or a crashed server sends anything. */
export interface FailureBody {
  message?: string | null;
  errorCode?: string | null;
  requestId?: string;
  data?: { errorMessage?: string } | null;
}

export interface TransportFailure {
  message: string;
  response?: HttpResponse<FailureBody | undefined>;
}

/** Why a request was not carried out. */
export interface Problem {
  /** Only a refusal proves that nothing was done. */
  kind: 'refused' | 'failure';
  /** What to tell the shopper: the server's own text, or else a general one. */
  message: string;
  /** The server's own text, for a screen that has a better general one. */
  reason?: string;
  /** The back end's id of the request, by which its logs can be searched. */
  requestId?: string;
  /** Absent when there was no response. */
  httpStatus?: number;
}

export interface ResolvedEnvelope<Body = unknown> {
  status: ResultStatus;
  result: HttpResponse<Body>;
  /** Only for a response with an `errorCode`. */
  problem?: Problem;
}

/** Only `Method.purchase` returns it, so TypeScript refuses any other method for a purchase. */
export interface PurchaseEnvelope<Body = unknown> extends ResolvedEnvelope<Body> {
  isPurchase: true;
}

export interface RejectedEnvelope {
  status: ResultStatus;
  /** Which of these it is depends on the code and the verb. */
  error:
    string | HttpResponse<FailureBody | undefined> | FailureBody | TransportFailure | undefined;
  problem?: Problem;
}

export type ResultEnvelope<Body = unknown> = ResolvedEnvelope<Body> | RejectedEnvelope;
