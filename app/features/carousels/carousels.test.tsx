import { fireEvent, render, screen } from '@testing-library/react-native';
import type { RecommendationSlot } from '@/foundation/records/personalisation';
import { thumbPosition } from './CarouselScrollIndicator';
import { RecommendationWidget } from './RecommendationWidget';

const slot = (number: number, price: number | string = 19.99): RecommendationSlot => ({
  sku: `${number}`,
  slotId: `slot-${number}`,
  productData: { name: `Ring ${number}`, price, image_url: '' },
});

async function showRecommendations(slots: RecommendationSlot[]) {
  const onPress = jest.fn();
  await render(
    <RecommendationWidget recommendationProducts={slots} onPressRecommendationProduct={onPress} />,
  );
  return onPress;
}

test('shows the first eight recommendations and hands back the one that was pressed', async () => {
  const slots = Array.from({ length: 10 }, (_, number) => slot(number));
  const onPress = await showRecommendations(slots);

  expect(screen.getAllByRole('button')).toHaveLength(8);
  await fireEvent.press(screen.getByText('Ring 7'));
  expect(onPress.mock.calls).toEqual([[slots[7]]]);
});

test('shows every price above zero, in whatever form it came', async () => {
  await showRecommendations([slot(1, '$1,299.00'), slot(2, 0), slot(3, 12.5)]);
  expect(screen.getAllByText(/\$/).map(({ children }) => children.join(''))).toEqual([
    '$1,299.00',
    '$12.50',
  ]);
});

test('shows the scroll indicator only under a row that is wider than its window', async () => {
  await showRecommendations([slot(1)]);
  const row = screen.getByTestId('card-row');
  await fireEvent(row, 'layout', { nativeEvent: { layout: { width: 390 } } });

  await fireEvent(row, 'contentSizeChange', 390, 200);
  expect(screen.queryByTestId('scroll-indicator')).toBeNull();
  await fireEvent(row, 'contentSizeChange', 391, 200);
  expect(screen.getByTestId('scroll-indicator')).toBeOnTheScreen();
});

test.each([
  [0, 800, 0],
  [400, 800, 33],
  [800, 800, 65],
  [900, 800, 65],
  [-20, 800, 0],
  [0, 0, 0],
])('at %d of %d points the thumb stands at %d percent', (offset, overflow, percent) => {
  expect(thumbPosition(offset, overflow)).toBe(percent);
});
