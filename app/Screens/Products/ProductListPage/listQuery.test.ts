import { NO_FILTERS } from '@/features/sortAndFilter/filterChoices';
import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import { pagePayload, queryFor, type Trigger } from './listQuery';
import { sourceOf } from './listSource';
import { shownListOf, type ShownList } from './shownList';

const focus: Trigger = { on: 'focus' };
const end = 'second page';
const newest: Trigger = { on: 'sort', sort: 'newest' };
const unsorted: Trigger = { on: 'sort', sort: '' };
const gold: Trigger = { on: 'filter', filters: new Map([['metal', ['Gold']]]) };
const clear: Trigger = { on: 'filter', filters: NO_FILTERS };

type Step = Trigger | typeof end;

/** The payload of the last step. The search for "watches" names a category. */
function play(params: ProductListParams, steps: Step[]) {
  const source = sourceOf(params)!;
  let shown: ShownList | undefined;
  const payloads = steps.map((step) => {
    if (step === end) return pagePayload(1, source, shown!);
    const query = queryFor(step, source, shown);
    if (!query) return undefined;
    const isCategory = query.firstPage.search === 'watches';
    shown = shownListOf(query, { isCategory, categoryName: isCategory ? 'all-watches' : '' });
    return query.firstPage;
  });
  return payloads.at(-1);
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

test.each<[string, ProductListParams, Step[], object | undefined]>([
  ['a category opens', rings, [focus], { ...rings, ...plain }],
  ['a list that is returned to stays', ruby, [focus, gold, focus], undefined],
  [
    'a later page keeps the choices',
    rings,
    [focus, gold, newest, end],
    { ...rings, ...chosen, page: 1 },
  ],
  ['a choice starts over', rings, [focus, newest, end, gold], { ...rings, ...chosen }],
  [
    'clearing keeps the sort',
    rings,
    [focus, gold, newest, clear],
    { ...rings, ...chosen, filter: '' },
  ],
  ['no sort and no filter are left out', rings, [focus, unsorted], { ...rings, page: 0 }],
  ['and so they are on a later page', rings, [focus, unsorted, end], { ...rings, page: 1 }],
  ['a search holds over a link', { ...rings, ...ruby }, [focus], { ...ruby, ...plain }],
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
  ['an address is never unsorted', { url: '/c/rings' }, [focus, unsorted], { ...rings, ...plain }],
  [
    'an address holds over the sheets',
    refined,
    [focus, gold, newest, end],
    { ...asRefined, page: 1 },
  ],
])('%s', (_, params, steps, payload) => {
  expect(play(params, steps)).toEqual(payload);
});
