/* Which of the web shop's addresses phones open in the app. The rest stays in the browser. */
import { WEB_SHOP_PATHS } from '../../app/navigation/deepLinks/pathTable.ts';

/** Stands for any one segment. */
const ANY = '*';

/** The path with and without each of its optional segments. */
function variantsOf([part, ...parts]: string[]): string[] {
  if (part === undefined) return [''];
  const rest = variantsOf(parts);
  const present = rest.map((path) => `/${part.startsWith(':') ? ANY : part}${path}`);
  return part.endsWith('?') ? [...rest, ...present] : present;
}

const paths = ['/', ...WEB_SHOP_PATHS.flatMap(([, pattern]) => variantsOf(pattern.split('/')))];
const exactPaths = new Set(paths.filter((path) => !path.includes(ANY)));
const patterns = new Set(paths.filter((path) => path.includes(ANY)));

interface LinkData {
  scheme?: string;
  host?: string;
  path?: string;
  pathPattern?: string;
}

/**
 * For Android's manifest. There, ".*" ends at the first character that follows it in the pattern,
 * here a "/". Only at a pattern's end does it cover deeper paths too.
 */
const androidPaths: LinkData[] = [
  ...[...exactPaths].map((path) => ({ path })),
  ...[...patterns].map((path) => ({ pathPattern: path.replaceAll(ANY, '.*') })),
];

/** Registers the web shop's addresses with the phone, which hands over HTTPS links only. */
export function universalLinks(webShopUrl: string) {
  const { protocol, hostname } = new URL(webShopUrl);
  if (protocol !== 'https:') return {};
  const data: LinkData[] = [{ scheme: 'https', host: hostname }, ...androidPaths];
  return {
    associatedDomains: [`applinks:${hostname}`],
    intentFilters: [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }],
  };
}

const depthOf = (path: string) => path.split('/').length - 1;

/**
 * The `apple-app-site-association` that the web shop serves. iOS takes the first match, and its "*"
 * covers deeper paths too. So each depth begins by excluding whatever lies deeper.
 */
export function appSiteAssociation(appId: string) {
  const depths = [...new Set([...patterns].map(depthOf))].sort((one, other) => other - one);
  const components: { '/': string; exclude?: true }[] = [
    ...[...exactPaths].map((path) => ({ '/': path })),
    ...depths.flatMap((depth) => [
      { '/': `/${ANY}`.repeat(depth + 1), exclude: true },
      ...[...patterns].filter((path) => depthOf(path) === depth).map((path) => ({ '/': path })),
    ]),
  ];
  return { applinks: { details: [{ appIDs: [appId], components }] } };
}
