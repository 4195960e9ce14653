/** Who a provider says the shopper is. What the provider withholds is null. */
export interface SocialIdentity {
  firstName: string | null;
  lastName: string | null;
  email: string | null;
  externalId: string | null;
}

export type Outcome<Failure> = { identity: SocialIdentity } | { failure: Failure };

export type GoogleOutcome = Outcome<'cancelled' | 'inProgress' | 'playServicesMissing' | 'refused'>;
export type FacebookOutcome = Outcome<'cancelled' | 'refused' | 'profileUnavailable'>;
export type AppleOutcome = Outcome<'cancelled' | 'refused'>;

export const errorCode = (error: unknown) =>
  error instanceof Object && 'code' in error ? error.code : undefined;
