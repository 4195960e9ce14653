/** Registers the web shop's addresses with the phone, which hands over HTTPS links only. */
export function universalLinks(webShopUrl: string) {
  const { protocol, hostname } = new URL(webShopUrl);
  if (protocol !== 'https:') return {};
  return {
    associatedDomains: [`applinks:${hostname}`],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: hostname }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  };
}
