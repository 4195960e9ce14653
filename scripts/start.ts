/* Starts the local shop and the client, and says where to find them. */
import { spawn } from 'node:child_process';
import { setTimeout as pause } from 'node:timers/promises';
import { ACCOUNTS } from '../shop/seed/accounts.ts';
import { SHOP_PORTS, SHOP_URL, startShop } from '../shop/startShop.ts';
import { EXPO_CLI, expoEnvironment } from './expo.ts';
import { isListening, requireFreePorts } from './ports.ts';

const CLIENT_PORT = 8081;
const CLIENT_URL = `http://localhost:${CLIENT_PORT}`;

/** In a process group of its own, so that the bundler's workers end with it. */
function startClient() {
  const words = [EXPO_CLI, 'start', '--localhost', '--port', `${CLIENT_PORT}`];
  const client = spawn(process.execPath, words, {
    env: expoEnvironment,
    stdio: ['ignore', 'inherit', 'inherit'],
    detached: true,
  });

  client.once('exit', (status) => {
    console.error('The client has stopped.');
    process.exit(status ?? 1);
  });
  process.once('exit', () => {
    try {
      if (client.pid) process.kill(-client.pid, 'SIGKILL');
    } catch {
      // Nothing of it is left.
    }
  });
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(0));
}

/** Asks for the page and its code, so that the first visit does not wait for the bundler. */
async function warmUpClient() {
  while (!(await isListening(CLIENT_PORT))) await pause(200);
  const page = await (await fetch(CLIENT_URL)).text();
  const [, script] = /<script src="([^"]+)"/.exec(page) ?? [];
  if (script) await (await fetch(new URL(script, CLIENT_URL))).arrayBuffer();
}

await requireFreePorts([...Object.values(SHOP_PORTS), CLIENT_PORT]);
await startShop({ mailLinksTo: CLIENT_URL });
startClient();
await warmUpClient();

const { email, password } = ACCOUNTS.complete;
console.log(`
  Marvix is ready: open ${CLIENT_URL}

  Sign in as ${email} with ${password}, or look around as a guest.
  The local shop is at ${SHOP_URL}; shop/README.md says what it can do.
  Ctrl-C stops both.
`);
