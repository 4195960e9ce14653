/**
 * Parameters for pages that show web content; none is required.
 */
export type StaticWebParams = {
  title?: string;
  link?: string;
  screen?: string;
  fromScreen?: 'LIVETV';
  email?: string;
};
