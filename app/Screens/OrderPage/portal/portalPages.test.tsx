/*
 * Follows links inside the tracking page and checks which app screen answers them.
 */
import { webView } from '@/testing/facilities/webView';
import { told } from '@/testing/journal';
import { currentRoute, openApp } from '@/testing/openApp';

// The last value is the expected number of steps back. '/help/p/parcels' has no digits after
// '/p/', so the portal keeps it.
it.each([
  ['/p/1234567.html', { name: 'ProductDetail', params: { title: '', sku: '1234567' } }, 1],
  ['/c/rings?x=1', { name: 'ProductList', params: { title: 'Rings', link: 'rings' } }, 1],
  ['/help/p/parcels', { name: 'TrackOrderWeb', params: {} }, 0],
])('the tracking page takes %s to %j', async (path, route, stepsBack) => {
  await openApp({ as: 'complete', at: ['TrackOrderWeb'] });
  await webView().followLink(`https://shop.example${path}`);

  expect(currentRoute()).toEqual(route);
  expect(told('webView', 'goBack')).toHaveLength(stepsBack);
});
