/* What the journeys need: a Chromium, and the built browser client. */
import { ensureChromium } from './chromium.ts';
import { buildWebClient } from './webClient.ts';

ensureChromium();
buildWebClient();
