import type {
  AddressFormatResult,
  AddressSearchRequest,
  AddressSearchResult,
  FormattedAddress,
} from '@/foundation/records/address';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, readList } from '../http/fields.ts';
import type { Routes } from '../http/router.ts';

type Street = [number: number, name: string, town: string, region: string, postalCode: string];

const STREETS: Record<string, Street[]> = {
  USA: [
    [120, 'Main Street', 'Round Rock', 'TX', '78664'],
    [45, 'Maple Avenue', 'Evanston', 'IL', '60201'],
    [310, 'Magnolia Drive', 'Savannah', 'GA', '31401'],
    [8, 'Market Square', 'Portsmouth', 'NH', '03801'],
    [1230, 'Oak Ridge Road', 'Asheville', 'NC', '28804'],
    [500, 'Park Avenue', 'Rochester', 'NY', '14607'],
    [27, 'Elm Street', 'Boulder', 'CO', '80302'],
    [960, 'Sunset Boulevard', 'San Diego', 'CA', '92103'],
    [14, 'Lakeview Terrace', 'Madison', 'WI', '53703'],
  ],
  CAN: [
    [100, 'Queen Street West', 'Toronto', 'ON', 'M5H 2N2'],
    [36, 'Maple Street', 'Vancouver', 'BC', 'V6J 3T2'],
    [250, 'Main Street', 'Winnipeg', 'MB', 'R3C 1A9'],
    [72, 'Rue Saint-Paul', 'Montreal', 'QC', 'H2Y 1G3'],
  ],
};

const formatted = ([number, name, locality, region, postalCode]: Street): FormattedAddress => ({
  address_line_1: `${number} ${name}`,
  address_line_2: '',
  locality,
  region,
  postal_code: postalCode,
});

/** Every house number exists in every street, so that whatever is typed soon finds something. */
function suggestionsFor(country: string, typed: string) {
  const [, house, words = ''] = /^\s*(\d{1,6})?(.*)$/s.exec(typed.toLowerCase()) ?? [];
  const streets = Object.hasOwn(STREETS, country) ? STREETS[country] : undefined;
  return (streets ?? refuse('This country is not covered.')).flatMap((street, index) => {
    const [number, name, town, region, postalCode] = street;
    if (!name.toLowerCase().includes(words.trim())) return [];
    return {
      text: `${house ?? number} ${name}, ${town} ${region} ${postalCode}`,
      global_address_key: `${country}-${index}-${house ?? number}`,
    };
  });
}

export const addressValidationRoutes: Routes = (shop, on) => {
  function checkKey(key: string | undefined) {
    if (key !== shop.settings.addressValidationKey) refuse('The key is missing or wrong.', 401);
  }

  on.plain('POST /address/search/v1', ({ query, body }): AddressSearchResult => {
    checkKey(query['Auth-Token']);
    const fields = fieldsOf<AddressSearchRequest>(body);
    const components = fieldsOf<AddressSearchRequest['components']>(fields.raw('components'));
    const typed = readList(components.raw('unspecified')).join(' ');
    const found = suggestionsFor(fields.text('country_iso'), typed);
    return { result: { suggestions: found.slice(0, fields.count('max_suggestions')) } };
  });

  on.plain('GET /address/format/v1/:key', ({ headers, params }): AddressFormatResult => {
    checkKey(headers['auth-token']);
    const [, country = '', index, house] = /^(USA|CAN)-(\d+)-(\d+)$/.exec(params.key ?? '') ?? [];
    const [, ...place] = STREETS[country]?.[Number(index)] ?? refuse('No such address.', 404);
    return { result: { address: formatted([Number(house), ...place]) } };
  });
};
