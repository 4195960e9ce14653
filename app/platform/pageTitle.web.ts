import { AppConstant } from '@/foundation/constants/retailer';
import { announce } from './screenReader';

let isFirst = true;

export function showPageTitle(title: string) {
  const shown = `${title} | ${AppConstant.AppName}`;
  document.title = shown;
  // The browser reads out the title of a page that it has loaded, and of no other.
  if (!isFirst) announce(title);
  isFirst = false;
  return () => {
    // The next page may have set its own already.
    if (document.title === shown) document.title = AppConstant.AppName;
  };
}

export const returnToPageTitle: (title: string, heading: unknown) => void = announce;
