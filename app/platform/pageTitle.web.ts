import { AppConstant } from '@/foundation/constants/retailer';

export function showPageTitle(title: string) {
  const shown = `${title} | ${AppConstant.AppName}`;
  document.title = shown;
  return () => {
    // The next page may have set its own already.
    if (document.title === shown) document.title = AppConstant.AppName;
  };
}
