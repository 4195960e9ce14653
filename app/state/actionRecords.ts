import type { LoginData } from '@/foundation/records/session';
import type { RejectedEnvelope, ResolvedEnvelope, ResultStatus } from '@/foundation/resultEnvelope';
import {
  APIContants,
  typeOf,
  type Family,
  type FamilyWithClear,
  type FamilyWithReset,
  type Single,
  type TypeOf,
} from './actionTypes';
import type { Payload, Result } from './requests';

/** Identifies the hook that sent a request. Kept out of the payload, which is often the body. */
export interface Ticket {
  owner: symbol;
  /** Requests that name the same queue are sent one after another. */
  queue?: string;
  /** Whether the screen shows a failure itself, so that no snackbar is needed. */
  showsFailure?: (isLoad: boolean) => boolean;
}

export interface LoadAction<F extends Family> {
  type: TypeOf<F, 'LOAD'>;
  payload: Payload<F>;
  meta?: { ticket: Ticket };
}

/** Extra fields that a few families add to their outcome actions. */
export interface NamedFields {
  customerNo?: string;
  loginData?: LoginData;
  changePinPasswordResult?: unknown;
  message?: string | null;
  productCode?: string;
  listedAs?: string;
  auctionCode?: string;
  pageIndex?: number;
}

/** A rejected envelope, or an exception in our own code, which has none of its fields. */
export type Rejection = Partial<RejectedEnvelope>;

/** The auction workers report the inner failure, all others the whole envelope. */
export type ReportedError<F extends Family> = F extends `ZA_${string}`
  ? Rejection['error']
  : Rejection;

interface OutcomeAction extends NamedFields {
  /** `isRefused`: the server declined, so nothing was done. A SUCCESS can say so too. */
  meta?: { isRefused?: boolean };
}

export interface SuccessAction<F extends Family> extends OutcomeAction {
  type: TypeOf<F, 'SUCCESS'>;
  result: Result<F>;
  status: ResultStatus;
}

/** The call resolved, but not with a result code that counts as success. */
export interface FailAction<F extends Family> extends OutcomeAction {
  type: TypeOf<F, 'FAIL'>;
  result?: ResolvedEnvelope;
  status?: ResultStatus;
}

export interface ErrorAction<F extends Family> extends OutcomeAction {
  type: TypeOf<F, 'ERROR'>;
  error?: ReportedError<F>;
  status?: ResultStatus;
}

export type PayloadArguments<F extends Family> =
  undefined extends Payload<F> ? [payload?: Payload<F>] : [payload: Payload<F>];

export interface RequestCreator<F extends Family> {
  (...payload: PayloadArguments<F>): LoadAction<F>;
  family: F;
}

export function load<F extends Family>(family: F): RequestCreator<F> {
  const type = typeOf(family, 'LOAD');
  const create = (payload?: unknown) => ({ type, payload: payload as Payload<F> });
  return Object.assign(create, { family });
}

export function clear<F extends FamilyWithClear>(family: F) {
  return () => ({ type: typeOf(family, 'CLEAR') });
}

export function reset<F extends FamilyWithReset>(family: F) {
  return () => ({ type: typeOf(family, 'RESET') });
}

/** An action without a payload. */
export function signal<Type extends Single>(type: Type) {
  return () => ({ type: APIContants[type] });
}

/** An action that records a value in a slice. */
export function marker<Value>(type: Single) {
  return (payload: Value) => ({ type: APIContants[type], payload });
}
