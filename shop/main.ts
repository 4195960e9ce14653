/* The local shop alone, without the client. */
import { requireFreePorts } from '../scripts/ports.ts';
import { SHOP_PORTS, SHOP_URL, startShop } from './startShop.ts';

await requireFreePorts(Object.values(SHOP_PORTS));
await startShop();
console.log(`The shop is open at ${SHOP_URL}, with live messages on port ${SHOP_PORTS.livePort}.`);
