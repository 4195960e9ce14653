import { readdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import * as banners from './banners.ts';
import { categories, shelves } from './categories.ts';
import { INIT_SEGMENT, LIVE_RECORDING, segmentName } from './liveStream.ts';
import { smallTwinOf } from './looks.ts';
import { notable, rubySuite } from './notable.ts';
import type { Product } from './product.ts';
import { products } from './products.ts';
import { questionsOf, reviewsOf } from './reviews.ts';

const repeated = <T>(values: T[]) =>
  values.filter((value, index) => values.indexOf(value) !== index);

const stockUnits = products.flatMap((product) => [product, ...product.variants]);
const reviews = products.flatMap(reviewsOf);

const soldOutOf = ({ variants }: Product) =>
  variants
    .filter(({ stock }) => stock === 0)
    .map(({ choices }) => Object.values(choices).join('/'));

test('at least 300 products, each with a name and skus of its own', () => {
  expect(products.length).toBeGreaterThanOrEqual(300);
  expect(repeated(products.map(({ genericName }) => genericName))).toEqual([]);
  expect(repeated(stockUnits.map(({ sku }) => sku))).toEqual([]);
  expect(stockUnits.filter(({ sku }) => !/^\d+$/.test(sku))).toEqual([]);
});

test('no two products look alike, in whatever finish or pose', () => {
  const looks = products.flatMap((product) => {
    const fronts = [product, ...product.variants].map(({ pictures }) => pictures[0]);
    return [...new Set(fronts)].map((picture) => picture.replace(/-(left|right|low)\./, '.'));
  });
  expect(repeated(looks)).toEqual([]);
});

test('the media folder holds every file that the catalogue names, and no other', () => {
  const media = join(__dirname, '../media');
  const files = readdirSync(media, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(media, join(entry.parentPath, entry.name)));

  const pictures = [
    ...stockUnits.flatMap((unit) => unit.pictures),
    ...reviews.flatMap(({ photos }) => photos),
  ];
  const segments = Array.from({ length: LIVE_RECORDING.segments }, (_, i) => segmentName(i));
  const named = [
    ...pictures.flatMap((picture) => [picture, smallTwinOf(picture)]),
    ...products.flatMap(({ video }) => video ?? []),
    ...(JSON.stringify(banners).match(/(banners|icons)\/[^"]+/g) ?? []),
    ...[INIT_SEGMENT, ...segments].map((name) => `live/${name}`),
    ...['audio', 'video'].flatMap((track) => [
      `dash/${track}-init.mp4`,
      ...segments.map((_, index) => `dash/${track}-${index + 1}.m4s`),
    ]),
  ];
  expect(files.sort()).toEqual([...new Set(named)].sort());
});

test('every product is in the tree, and every link is unique and safe in an address', () => {
  expect(categories.flatMap((category) => category.products)).toHaveLength(products.length);
  const links = shelves.map(({ link }) => link);
  expect(repeated(links)).toEqual([]);
  expect(links.filter((link) => !/^[a-z\d-]+$/.test(link))).toEqual([]);
});

test('every banner for a list leads to a shelf', () => {
  const links = JSON.stringify(banners).match(/(?<="to":"list","link":")[^"]+/g);
  expect(shelves.map(({ link }) => link)).toEqual(expect.arrayContaining([...(links ?? [''])]));
});

test('filter values are free of the signs that separate them', () => {
  const values = products.flatMap(({ attributes }) => Object.values(attributes));
  expect(values.filter((value) => /[,:=]/.test(value))).toEqual([]);
  expect(values).toContain('Halden & Wren');
});

test('prices rise from the selling price over the was-price to the retail value', () => {
  const odd = products.filter(({ price, wasPrice, retailValue }) =>
    wasPrice ? wasPrice <= price || retailValue <= wasPrice : retailValue <= price,
  );
  expect(odd).toEqual([]);
});

test.each([
  ['singleLevel', ['color'], 4, ['Scarlet']],
  ['byGemstone', ['stone'], 5, ['Emerald']],
  ['colourAndSize', ['color', 'size'], 15, ['Navy/2X', 'Forest/S']],
  ['metalAndSize', ['metal', 'size'], 18, []],
  ['sizesOnly', ['size'], 6, ['5']],
  ['plain', [], 0, []],
] as const)('the %s product has the variants it promises', (kind, options, count, soldOut) => {
  const product = notable[kind];
  expect(product.options.map(({ id }) => id)).toEqual(options);
  expect(product.variants).toHaveLength(count);
  expect(soldOutOf(product)).toEqual(soldOut);
});

test('the other notable products are what they are named for', () => {
  expect(notable).toMatchObject({
    plain: { badge: undefined, wasPrice: undefined, instalments: 0 },
    clearance: { wasPrice: expect.any(Number) },
    withBadge: { badge: expect.any(String), wasPrice: undefined },
    withInstalments: { instalments: 2 },
    withoutInstalments: { instalments: 0 },
    outOfStock: { stock: 0, variants: [] },
    withVideo: { video: expect.any(String) },
    buyMoreSaveMore: { buyMoreSaveMore: [{ units: 2 }, { units: 3 }, { units: 5 }] },
  });
  expect(notable.overOneThousand.price).toBeGreaterThan(1000);
  expect(notable.withTextAmounts.price).toBeGreaterThan(1000);
  expect(products.filter(({ hasTextAmounts }) => hasTextAmounts)).toEqual([
    notable.withTextAmounts,
  ]);
  expect(rubySuite.members[0]).toBe(notable.withVideo);
});

test('reviews are the same at every reading, and there are enough of them to page through', () => {
  const many = reviewsOf(notable.muchReviewed);
  expect(reviewsOf(notable.muchReviewed)).toEqual(many);
  expect(many.filter(({ photos }) => photos.length).length).toBeGreaterThan(20);
  expect(new Set(many.map(({ score }) => score)).size).toBe(5);
  expect(new Set(reviews.map(({ id }) => id)).size).toBe(reviews.length);
  expect([...reviewsOf(notable.unreviewed), ...questionsOf(notable.unreviewed)]).toEqual([]);
});
