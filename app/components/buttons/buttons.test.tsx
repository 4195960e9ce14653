import { render, screen, userEvent } from '@testing-library/react-native';
import { Button } from './Button';
import { CustomButton } from './CustomButton';

test('a busy button keeps its name and takes no second press', async () => {
  const onPress = jest.fn();
  await render(<Button title="Place Order" busy onPress={onPress} />);
  await userEvent.press(screen.getByRole('button', { name: 'Place Order' }));
  expect(onPress).not.toHaveBeenCalled();
});

test.each([
  [{}, '#057BF5', '#FFFFFF'],
  [{ color: 'red', disabled: true }, '#C9C9C9', '#FFFFFF'],
  [{ color: 'red', outline: true, textColor: 'green' }, 'transparent', 'red'],
  [{ color: 'red', btnLight: true }, '#E6E6E6', '#646464'],
  [{ btnLight: true, textColor: 'green' }, '#E6E6E6', 'green'],
])('a custom button with %j is %s with a title in %s', async (props, backgroundColor, color) => {
  await render(<CustomButton title="Redeem" {...props} />);
  expect(screen.getByRole('button')).toHaveStyle({ backgroundColor });
  expect(screen.getByText('Redeem')).toHaveStyle({ color });
});
