import { openStoreListing } from '@/platform/links';

/** Compares numerically, so 2.10.0 is higher than 2.9.0. False when either is absent. */
export function checkIsVersionHigher(version?: string | null, other?: string | null): boolean {
  if (!version || !other) return false;
  const [ours, theirs] = [numbersOf(version), numbersOf(other)];
  for (let place = 0; place < Math.max(ours.length, theirs.length); place++) {
    const difference = (ours[place] ?? 0) - (theirs[place] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

const numbersOf = (version: string) =>
  version.split('.').map((part) => Number.parseInt(part, 10) || 0);

export const redirectAppsPlayStore = openStoreListing;
