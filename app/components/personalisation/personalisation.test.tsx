import { fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Button } from '@/components/buttons/Button';
import { AppConfiguration } from '@/foundation/configuration';
import type { DYChooseResponse } from '@/foundation/records/personalisation';
import { setDYidServer, setDYidSession } from '@/foundation/storage/accessors';
import { putOnScreens } from '@/testing/blankScreens';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { campaignTextsIn, promotionsIn, recommendationsIn } from './campaigns';
import { PromotionalBarWidget } from './PromotionalBarWidget';
import { useCampaigns } from './useCampaigns';

jest.mock(
  '@/navigation/routes/screens',
  () => jest.requireActual('@/testing/blankScreens').screens,
);

const choose = { path: '/v2/serve/user/choose' };
const BAR = Number(AppConfiguration.dyHomePromotionalBar);

const choice = (id: number | string, type: string, ...contents: (object | undefined)[]) => ({
  id,
  decisionId: `decision ${id}`,
  variations: contents.map((data, index) => ({ id: index + 1, payload: { type, data } })),
});
const response = (...choices: object[]) => ({ choices }) as DYChooseResponse;

describe('reading a response', () => {
  test('promotions come choice by choice, variation by variation', () => {
    const bar = (...lists: (string[] | undefined)[]) =>
      choice(BAR, 'CUSTOM_JSON', ...lists.map((promotions) => ({ promotions })));
    const other = choice(7, 'CUSTOM_JSON', { promotions: ['x'] });

    expect(
      promotionsIn(response(bar(['a', 'b'], undefined, ['c']), other, { id: BAR }, bar(['d']))),
    ).toEqual(['a', 'b', 'c', 'd']);
  });

  test('a later variation wins, field by field', () => {
    const recs = choice(
      5,
      'RECS',
      { custom: { title: 'One' }, slots: [1] },
      { slots: [] },
      undefined,
    );
    const texts = choice(
      AppConfiguration.dyOthers,
      'CUSTOM_JSON',
      { meals: '1', mealsBanner: 'a' },
      { meals: '2' },
    );

    expect(recommendationsIn(response(recs, texts), '5')).toEqual({
      title: 'One',
      slots: [],
      variationId: 2,
      decisionId: 'decision 5',
    });
    expect(campaignTextsIn(response(recs, texts))).toEqual({ meals: '2', mealsBanner: 'a' });
  });
});

function Recommender({ selector, campaign }: { selector: string; campaign: string }) {
  const { ask, recommendations } = useCampaigns();
  useEffect(() => void ask({ selectors: [selector], type: 'OTHER', data: [] }), [ask, selector]);
  const { title, slots, choose } = recommendations(campaign);
  return <Button title={title} onPress={() => choose(slots[1]!)} />;
}

test('two askers each keep their own campaign, and report clicks on it', async () => {
  const { dyHomeRecommendedForYouSelector, dyHomeRecommendedForYou } = AppConfiguration;
  const { dyPDPRecommendedForYouSelector, dyPDPRecommendedForYou } = AppConfiguration;
  putOnScreens({
    HomePage: (
      <>
        <Recommender
          selector={dyHomeRecommendedForYouSelector}
          campaign={dyHomeRecommendedForYou}
        />
        <Recommender selector={dyPDPRecommendedForYouSelector} campaign={dyPDPRecommendedForYou} />
      </>
    ),
  });
  const { shop, networkIdle } = await openApp();
  await screen.findByRole('button', { name: 'You May Also Like' });
  await fireEvent.press(await screen.findByRole('button', { name: 'Recommended for You' }));
  await networkIdle();

  expect(shop.personalisationEngagements().filter(({ type }) => type === 'SLOT_CLICK')).toEqual([
    {
      type: 'SLOT_CLICK',
      slotId: expect.stringMatching(/^slot-/),
      decisionId: expect.any(String),
      variations: [expect.anything()],
    },
  ]);
});

describe('the promotional bar', () => {
  const link = 'https://shop.example/p/1234567.html';
  const promotion = {
    message: 'Ruby week',
    isShowDetailText: 'Shop',
    detailClick: 'PageNavigation',
    detailNaviagtion: { type: 'fpcpdp', title: 'Ruby', link },
  };

  async function openWith(change: object = {}) {
    putOnScreens({ HomePage: <PromotionalBarWidget /> });
    const app = await openShop();
    await Promise.all([setDYidServer('server-1'), setDYidSession('session-1')]);
    const promotions = [{ ...promotion, ...change }];
    app.shop.stubCall({ ...choose, body: response(choice(BAR, 'CUSTOM_JSON', { promotions })) });
    await renderApp(app);
    await screen.findByText('Ruby week Shop');
    return app;
  }

  test('asks as the stored visitor, and a promotion opens its target', async () => {
    const { shop } = await openWith();
    expect(shop.receivedCalls(choose).map(({ body }) => body)).toContainEqual(
      expect.objectContaining({
        selector: { names: [AppConfiguration.dyHomePromotionalBarSelector] },
        user: { dyid: 'server-1', dyid_server: 'server-1' },
        session: { dy: 'session-1' },
      }),
    );

    await fireEvent.press(screen.getByRole('button', { name: 'Ruby week Shop' }));
    expect(currentRoute()).toEqual({
      name: 'ProductDetail',
      params: { title: 'Ruby', sku: '1234567' },
    });
  });

  test('a promotion of a list hands on its link as an address, whatever it is', async () => {
    await openWith({ detailNaviagtion: { type: 'fpcplp', title: 'Ruby', link: 'rubies' } });
    await fireEvent.press(screen.getByRole('button', { name: 'Ruby week Shop' }));
    expect(currentRoute()).toEqual({
      name: 'ProductList',
      params: { title: 'Ruby', url: 'rubies' },
    });
  });

  test.each([
    { detailClick: false },
    { detailClick: '' },
    { detailClick: undefined },
    { detailNaviagtion: undefined },
    { detailNaviagtion: { type: 'webview', link: '' } },
  ])('a promotion with %p is no button', async (change) => {
    await openWith(change);
    expect(screen.queryByRole('button', { name: /Ruby/ })).toBeNull();
  });

  test.each([
    ['without choices leaves it as it was', {}, 1],
    ['with other campaigns only empties it', response(choice(7, 'RECS', {})), 0],
  ])('on a return, a response %s', async (_, body, shown) => {
    const { shop, networkIdle, callReceived } = await openWith();
    await goTo('Search');
    shop.clearFaults();
    shop.forgetCalls();
    shop.stubCall({ ...choose, body });
    await goTo('Home');
    await callReceived(choose);
    await networkIdle();
    expect(screen.queryAllByText('Ruby week Shop')).toHaveLength(shown);
  });
});
