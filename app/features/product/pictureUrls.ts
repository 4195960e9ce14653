/** URLs, or records that hold one. */
export type Pictures = readonly (string | { url?: string } | null)[] | null | undefined;

export const pictureUrls = (pictures: Pictures) =>
  (pictures ?? []).flatMap((each) => (typeof each === 'string' ? each : each?.url) || []);
