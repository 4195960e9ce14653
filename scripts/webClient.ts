import { runExpo } from './expo.ts';
import { localEnvironment } from './settings.ts';

export const WEB_CLIENT_FOLDER = '.cache/web';

/** Builds the browser client for the local shop, whatever a developer's `.env` points at. */
export function buildWebClient() {
  runExpo(['export', '--platform', 'web', '--output-dir', WEB_CLIENT_FOLDER], localEnvironment());
}
