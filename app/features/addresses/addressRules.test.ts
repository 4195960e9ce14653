import type { AddressItem } from '@/foundation/records/address';
import { addressLines, countryOf } from './addressRules';

const HOME = {
  line1: '12 Oak Lane',
  line2: 'null',
  town: 'Austin',
  region: { isocode: 'TX' },
  postalCode: '78704',
  country: { isoCode: 'US', name: 'USA' },
};

test.each([
  [{}, ['12 Oak Lane', 'Austin, TX 78704']],
  [{ line2: 'Apt 7', region: null, state: 'TX' }, ['12 Oak Lane, Apt 7', 'Austin, TX 78704']],
  [{ region: null, postalCode: null }, ['12 Oak Lane', 'Austin']],
  [{ line1: null, town: null }, ['TX 78704']],
  [
    { town: 'Toronto', region: { isocode: 'ON' }, country: { isoCode: 'CA', name: 'Canada' } },
    ['12 Oak Lane', 'Toronto, ON 78704', 'Canada'],
  ],
])('an address with %j reads %j', (parts, lines) => {
  expect(addressLines({ ...HOME, ...parts } as unknown as AddressItem)).toEqual(lines);
});

test.each([
  [{}, 'USA'],
  [{ country: { isoCode: 'us' } }, 'USA'],
  [{ country: { isoCode: 'CA' } }, 'Canada'],
  [{ country: null, region: { countryISO: 'CA' } }, 'Canada'],
  [{ country: null, region: null }, 'USA'],
  [{ country: null, region: null, postalCode: 'M4W 1A8' }, 'Canada'],
])('an address with %j is edited as one in %s', (parts, country) => {
  expect(countryOf({ ...HOME, ...parts } as unknown as AddressItem)).toBe(country);
});
