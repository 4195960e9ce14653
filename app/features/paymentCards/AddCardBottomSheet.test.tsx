import { screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import type { SavedCard } from '@/foundation/records/wallet';
import { isHiddenFromRecording } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { renderPart } from '@/testing/parts';
import { fillIn, press } from '@/testing/shopper';
import { AddCardBottomSheet } from './AddCardBottomSheet';

async function openSheet(selectedCard?: SavedCard) {
  const accept = async (): Promise<SaveResult> => ({ isSaved: true });
  const calls = { add: jest.fn(accept), edit: jest.fn(accept), close: jest.fn() };
  const { store } = await openShop();
  await renderPart(
    <Provider store={store}>
      <AddCardBottomSheet
        openAddCardSheet
        nameEditable
        wallet={{ ...calls, cards: undefined }}
        selectedCard={selectedCard}
        onCloseBottomSheet={calls.close}
      />
    </Provider>,
  );
  return calls;
}

it('stays open with what is missing', async () => {
  const { add, close } = await openSheet();
  await fillIn({ 'Name on Card': 'Ada', 'Card Number': '4111111111111111' });
  await press('Done');

  expect(screen.getByLabelText('Card Number')).toHaveDisplayValue('4111-1111-1111-1111');
  expect(isHiddenFromRecording()).toBe(true);
  expect(screen.getAllByRole('alert')).toHaveLength(3);
  expect([add.mock.calls, close.mock.calls]).toEqual([[], []]);
});

it('takes the CVV before the number, and compares them in the end', async () => {
  await openSheet();
  await fillIn({ CVV: '0731', 'Card Number': '4111111111111111' });
  await press('Done');
  expect(screen.getByText(/^3 digits/)).toBeOnTheScreen();

  await fillIn({ 'Card Number': '378282246310005' });
  await press('Done');
  expect(screen.getByLabelText('CVV')).toHaveDisplayValue('0731');
  expect(screen.queryByText(/^The CVV has 3 digits/)).toBeNull();
});

it('shows a refusal until the next try, not beside what is wrong with that', async () => {
  const { edit } = await openSheet({
    cardId: '1',
    expiryMonth: '4',
    expiryYear: '2061',
  } as SavedCard);
  edit.mockResolvedValue({ isSaved: false, problem: 'This name is not valid.' });
  await fillIn({ 'Name on Card': 'Ada' });
  await press('Done');
  await fillIn({ 'Name on Card': '' });
  expect(screen.getByRole('alert')).toHaveTextContent('This name is not valid.');
  await press('Done');
  expect(screen.getByRole('alert')).toHaveTextContent('Please enter name');
});

it("changes a saved card's name, and sends a date that came as numbers as text", async () => {
  const card = { cardId: '1', nameOnCard: 'Ada', expiryMonth: 4, expiryYear: 2061 };
  const { edit } = await openSheet(card as unknown as SavedCard);
  await fillIn({ 'Name on Card': '' });
  await press('Done');
  expect(screen.getByText('Please enter name')).toBeOnTheScreen();
  await fillIn({ 'Name on Card': 'Ada Stone' });
  await press('Done');

  expect(edit.mock.calls).toEqual([
    [{ cardId: '1', name: 'Ada Stone', expiryMonth: '4', expiryYear: '2061' }],
  ]);
});
