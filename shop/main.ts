/* The local shop alone, without the client. */
import { startShop } from './startShop.ts';

const { url, liveUrl } = await startShop();
console.log(`The shop is open at ${url}, with live messages at ${liveUrl}.`);
