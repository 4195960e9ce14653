const THUMBNAIL_QUERY = '?w=46&h=46';

const RENDITIONS = { small: 400, large: 1024 } as const;

/** Asks the picture server for a rendition in place of the thumbnail. Other addresses stay. */
export function pictureAddress(url: string, rendition: keyof typeof RENDITIONS) {
  const pixels = RENDITIONS[rendition];
  return url.replace(THUMBNAIL_QUERY, `?w=${pixels}&h=${pixels}`);
}
