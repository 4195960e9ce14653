import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import type { ProductListData, ProductListEntry } from '@/foundation/records/catalogue';
import { NO_FILTERS } from './filterChoices';
import { requestFor, type Trigger } from './listQuery';
import { sourceOf } from './listSource';
import { withAnswer, type ShownList } from './shownList';

const focus: Trigger = { on: 'focus' };
const end: Trigger = { on: 'endReached' };
const newest: Trigger = { on: 'sort', sort: 'newest' };
const unsorted: Trigger = { on: 'sort', sort: '' };
const gold: Trigger = { on: 'filter', filters: new Map([['metal', ['Gold']]]) };
const clear: Trigger = { on: 'filter', filters: NO_FILTERS };

const entry = (image: string): ProductListEntry => ({ isProduct: false, image, imageList: '' });

/** Answers each request with one entry. The search for "watches" names a category. */
function play(params: ProductListParams, triggers: Trigger[]) {
  let shown: ShownList | undefined;
  const payloads = triggers.map((trigger, step) => {
    const request = requestFor(trigger, sourceOf(params)!, shown);
    if (!request) return undefined;
    const isCategory = request.payload.search === 'watches';
    const answer: Partial<ProductListData> = {
      products: [entry(`step ${step}`)],
      totalPages: 3,
      isCategory,
      categoryName: isCategory ? 'all-watches' : '',
    };
    shown = withAnswer(shown, request, answer);
    return request.payload;
  });
  return { last: payloads.at(-1), shown: shown! };
}

const plain = { page: 0, filter: '', sort: 'relevance' };
const chosen = { page: 0, filter: 'metal=Gold', sort: 'newest' };
const rings = { link: 'rings' };
const ruby = { search: 'ruby' };
const watches = { search: 'watches' };
const linkedWatches = { ...watches, isDeepLink: true };
const asCategory = { link: 'all-watches' };
const refined = { url: '/c/rings?prefn1=stone&prefv1=Opal&srule=top-rated' };
const asRefined = { ...rings, filter: 'c_stone=Opal', sort: 'top-rated' };

test.each<[string, ProductListParams, Trigger[], object | undefined]>([
  ['a category opens', rings, [focus], { ...rings, ...plain }],
  ['a category is returned to', rings, [focus, focus], undefined],
  [
    'a later page keeps the choices',
    rings,
    [focus, gold, newest, end],
    { ...rings, ...chosen, page: 1 },
  ],
  ['a choice starts over', rings, [focus, newest, end, gold], { ...rings, ...chosen }],
  ['the last page is the last', rings, [focus, end, end, end], undefined],
  [
    'clearing keeps the sort',
    rings,
    [focus, gold, newest, clear],
    { ...rings, ...chosen, filter: '' },
  ],
  ['no sort and no filter are left out', rings, [focus, unsorted], { ...rings, page: 0 }],
  ['but not on a later page', rings, [focus, unsorted, end], { ...rings, page: 1, filter: '' }],
  ['a search holds over a link', { ...rings, ...ruby }, [focus], { ...ruby, ...plain }],
  ['a search is returned to', ruby, [focus, gold, newest, end, focus], { ...ruby, ...plain }],
  [
    'a search goes on as its category',
    watches,
    [focus, gold, newest, end],
    { ...asCategory, ...chosen, page: 1 },
  ],
  [
    'a linked search pages by its text',
    linkedWatches,
    [focus, end],
    { ...watches, ...plain, page: 1 },
  ],
  ['but sorts as its category', linkedWatches, [focus, gold, newest], { ...asCategory, ...chosen }],
  [
    'an address holds over both',
    { ...watches, link: 'x', url: '/c/rings' },
    [focus, end],
    { ...rings, ...plain, page: 1 },
  ],
  [
    'an address is returned to',
    { url: '/search?text=ruby' },
    [focus, gold, newest, end, focus],
    { ...ruby, ...chosen },
  ],
  ['an address is never unsorted', { url: '/c/rings' }, [focus, unsorted], { ...rings, ...plain }],
  [
    'an address holds over the sheets',
    refined,
    [focus, gold, newest, end],
    { ...asRefined, page: 1 },
  ],
])('%s', (_, params, triggers, payload) => {
  expect(play(params, triggers).last).toEqual(payload);
});

test('without an answer there is no next page', () => {
  expect(requestFor(end, sourceOf(rings)!, undefined)).toBeUndefined();
});

test.each<[string, Trigger[], number[], boolean]>([
  ['pages are appended', [focus, end, end], [0, 1, 2], true],
  [
    'a stale page is replaced where it stands',
    [focus, end, end, { on: 'stalePage', page: 1 }],
    [0, 3, 2],
    true,
  ],
  ['a sort replaces all', [focus, end, newest], [2], false],
  ['a filter starts from the top', [focus, gold], [1], false],
  ['a reload drops the later pages', [focus, end, focus], [2], false],
  ['a reload of the only page keeps the place', [focus, focus], [1], true],
])('%s', (_, triggers, steps, keepsPlace) => {
  const { shown } = play(ruby, triggers);
  expect(shown.pages.flat()).toEqual(steps.map((step) => entry(`step ${step}`)));
  expect(shown.edition === 0).toBe(keepsPlace);
});

test('an answer without products empties a first page and adds nothing to a later one', () => {
  const { shown } = play(rings, [focus]);
  const after = (trigger: Trigger) =>
    withAnswer(shown, requestFor(trigger, sourceOf(rings)!, shown)!, null);
  expect(after(newest).pages.flat()).toEqual([]);
  expect(after(end)).toMatchObject({ pages: [[entry('step 0')], []], totalPages: 3 });
});
