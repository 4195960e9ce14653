/*
 * Between a sign-out and the guest sign-in that follows it there is no session. The gate holds
 * requests back meanwhile; the epoch distinguishes the former customer's requests from the guest's.
 */

let epoch = 0;
const holds = new Set<Promise<unknown>>();

export const sessionEpoch = () => epoch;

export function beginNewEpoch() {
  epoch += 1;
}

export const isGateClosed = () => holds.size > 0;

/** Keeps the gate closed until `work` has settled. */
export function closeGateUntil(work: Promise<unknown>) {
  const release = () => holds.delete(hold);
  const hold: Promise<unknown> = work.then(release, release);
  holds.add(hold);
}

export async function gateOpen() {
  while (isGateClosed()) await Promise.all(holds);
}
