import { AppConfiguration } from './configuration';
import { AppLinks } from './constants/retailer';
import { setting } from './settings';

test('without any settings, every address leads to the local shop', () => {
  const addresses = [...Object.values(AppConfiguration), ...Object.values(AppLinks)].filter(
    (value) => value?.startsWith('http'),
  );

  expect(addresses).toContain('http://localhost:4600/v2/');
  expect(addresses.filter((address) => !address?.startsWith('http://localhost:'))).toEqual([]);
});

test('a misspelt setting fails at once and by name', () => {
  expect(() => setting('MARVIX_BASE_ULR')).toThrow('MARVIX_BASE_ULR');
});
