import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from '@/services/store';
import { ActionCardWidget } from './ActionCardWidget';
import { shortSizeLabel } from './chips';

test.each([
  ['6.5 Inches', '6.5 In'],
  ['7 inches', '7 inches'],
  ['18Inches', '18Inches'],
  ['One Size', 'One Size'],
])('the size %s reads %s', (label, short) => {
  expect(shortSizeLabel(label)).toBe(short);
});

describe('the chooser card', () => {
  const sizes = [
    { size: '6', orderable: true },
    { size: '7', orderable: false },
  ];
  const oval = { name: 'Shape', value: 'Oval', product: sizes };
  const pear = { name: 'Shape', value: 'Pear', product: [{ size: '8', orderable: true }] };

  const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
  const confirm = () => fireEvent.press(screen.getByRole('button', { name: 'Done' }));

  async function showCard(variants: (typeof oval)[]) {
    const onPressDone = jest.fn();
    await render(
      <Provider store={createStore()}>
        <NavigationContainer>
          <ActionCardWidget product={{ name: 'Ring', variants }} onPressDone={onPressDone} />
        </NavigationContainer>
      </Provider>,
    );
    return onPressDone;
  }

  test('needs an orderable size of the chosen variant', async () => {
    const onPressDone = await showCard([oval, pear]);
    await choose('7, sold out');
    await confirm();
    expect(screen.getByRole('alert')).toHaveTextContent('Please select a size.');

    await choose('6');
    expect(screen.queryByRole('alert')).toBeNull();
    await choose('Pear');
    await confirm();
    await choose('8');
    await confirm();
    expect(onPressDone.mock.calls).toEqual([[{ variant: pear, size: pear.product[0] }]]);
  });

  test('without variants it asks for one', async () => {
    await showCard([]);
    await confirm();
    expect(screen.getByRole('alert')).toHaveTextContent('Please select an variant.');
  });
});
