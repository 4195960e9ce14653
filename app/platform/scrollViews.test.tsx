import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView, Text, type ViewInstance } from 'react-native';
import { renderPart } from '@/testing/parts';
import { PageScrollView, useReveal } from './keyboard';

const viewAt = (top: number) =>
  ({
    measureLayout: (_content: unknown, answer: (...box: number[]) => void) =>
      answer(0, top, 300, 44),
  }) as unknown as ViewInstance;

function Revealer({ top }: { top: number }) {
  const reveal = useReveal();
  return <Text onPress={() => reveal(viewAt(top))}>Reveal</Text>;
}

test.each([
  ['below', 900, 560],
  ['in view', 450, undefined],
  ['above, with its field', 300, 204],
])('a page scrolls to what is %s', async (_place, top, y) => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  jest.spyOn(ScrollView.prototype, 'getInnerViewRef').mockReturnValue({} as never);
  await renderPart(
    <PageScrollView testID="page">
      <Revealer top={top} />
    </PageScrollView>,
  );
  const page = screen.getByTestId('page');
  await fireEvent(page, 'layout', { nativeEvent: { layout: { height: 400 } } });
  await fireEvent(page, 'scroll', { nativeEvent: { contentOffset: { y: 400 } } });

  await fireEvent.press(screen.getByText('Reveal'));
  expect(scrollTo.mock.lastCall?.[0]).toEqual(y && { y, animated: false });
});
