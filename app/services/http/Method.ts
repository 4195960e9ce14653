import type { ApiResponse } from '@/foundation/records/common';
import {
  ResultCode,
  type PurchaseEnvelope,
  type RejectedEnvelope,
  type TransportFailure,
} from '@/foundation/resultEnvelope';
import { showUnderMaintenance } from '@/state/actions/common';
import { connectedStore } from '../storeReference';
import { backendClient, type BackendRequest } from './backendClient';
import { commonCodes, settle } from './envelopes';
import type { Verb } from './httpClient';

/** Every call to the back end: resolves on HTTP 200 and 204, else rejects with its result code. */
export const Method = {
  dataGet: <Data>(path: string) => call<Data>({ verb: 'GET', path }),

  dataPost: <Data>(path: string, body: unknown) => call<Data>({ verb: 'POST', path, body }),

  /** A POST that spends money. It may take longer, and is not repeated under another session. */
  async purchase<Data>(path: string, body: unknown): Promise<PurchaseEnvelope<ApiResponse<Data>>> {
    const envelope = await call<Data>({ verb: 'POST', path, body, isPurchase: true });
    return { ...envelope, isPurchase: true };
  },

  dataPut: <Data>(path: string, body?: unknown) => call<Data>({ verb: 'PUT', path, body }),

  dataDelete: <Data>(path: string, body: unknown, ownHeaders?: BackendRequest['ownHeaders']) =>
    call<Data>({ verb: 'DELETE', path, body, ownHeaders }),
};

async function call<Data>(request: BackendRequest) {
  const outcome = await backendClient(request);
  if (outcome.failure?.response?.status === 502) connectedStore().dispatch(showUnderMaintenance());
  return settle<ApiResponse<Data>>(outcome, {
    ...commonCodes,
    failure: (failure) => rejection(request.verb, failure),
  });
}

/** The store keeps `error` in these forms. Everything else reads the envelope's `problem`. */
function rejection(verb: Verb, failure: TransportFailure): RejectedEnvelope {
  const common = commonCodes.failure(failure);
  const response = failure.response;
  if (!response) return common;

  const { status, data: body } = response;
  if (status === 400) {
    return verb === 'DELETE'
      ? { status: ResultCode.notAccepted, error: body?.data?.errorMessage }
      : { status: ResultCode.refused, error: response };
  }
  if (verb === 'GET' && status === 401) return { ...common, error: body };
  if (verb === 'GET' && status === 500) return { status: ResultCode.serverError, error: response };
  if (verb !== 'POST' || status === 401) return common;
  if (status === 403) return { ...common, error: response };
  return {
    status: status === 429 ? ResultCode.tooManyRequests : common.status,
    error: (typeof body?.message === 'string' && body.message) || failure,
  };
}
