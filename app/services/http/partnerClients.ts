import { AppConfiguration } from '@/foundation/configuration';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { ResultCode } from '@/foundation/resultEnvelope';
import { commonCodes, settle, type CodeTable } from './envelopes';
import { httpClient, type HttpClient } from './httpClient';
import { withEncodedQuery } from './urls';

const { apertureKey, dyKey, turntoKey, yotpoCookie } = AppConfiguration;
const json = { 'content-type': 'application/json' };

const dyClient = httpClient(AppConfiguration.dyBaseURL, {
  accept: 'application/json',
  ...json,
  'DY-API-Key': dyKey,
});

const apertureClient = httpClient(AppConfiguration.apertureBaseURL, json);
const addressValidationClient: HttpClient = (request) =>
  apertureClient(
    request.verb === 'POST'
      ? { ...request, path: withEncodedQuery(request.path, { 'Auth-Token': apertureKey }) }
      : { ...request, headers: { 'Auth-Token': apertureKey } },
  );

const turnToClient = httpClient(AppConfiguration.turntoBaseURL, {
  ...json,
  Authorization: `Bearer ${turntoKey}`,
});

const yotPoClient = httpClient(AppConfiguration.yotpoBaseURL, { ...json, Cookie: yotpoCookie });

// These services give two codes another meaning: 2 is an unexpected 2xx, 3 any failure.
const addressValidationCodes: CodeTable = {
  resolved: { 200: ResultCode.success },
  otherResponse: () => ({ status: 2, error: AlertMessage.ServiceOff }),
  failure: (failure) => ({ status: 3, error: failure }),
};

const reviewCodes: CodeTable = {
  ...addressValidationCodes,
  resolved: { 200: ResultCode.success, 201: ResultCode.created },
};

const partnerMethod = (client: HttpClient, codes: CodeTable) => ({
  dataGet: async <Body>(path: string) => settle<Body>(await client({ verb: 'GET', path }), codes),
  dataPost: async <Body>(path: string, body: unknown) =>
    settle<Body>(await client({ verb: 'POST', path, body }), codes),
  dataPut: async <Body>(path: string, body: unknown) =>
    settle<Body>(await client({ verb: 'PUT', path, body }), codes),
  dataDelete: async <Body>(path: string) =>
    settle<Body>(await client({ verb: 'DELETE', path }), codes),
});

/** These services may acknowledge a vote, a review or an event with an empty 200. */
const withBareAcknowledgements =
  (client: HttpClient): HttpClient =>
  (request) =>
    client({ ...request, allowsEmptyBody: request.verb !== 'GET' });

export const DYMethod = partnerMethod(withBareAcknowledgements(dyClient), commonCodes);
export const AddressValidationMethod = partnerMethod(
  addressValidationClient,
  addressValidationCodes,
);
export const TurnToMethod = partnerMethod(withBareAcknowledgements(turnToClient), reviewCodes);
export const YotPoMethod = partnerMethod(withBareAcknowledgements(yotPoClient), reviewCodes);
