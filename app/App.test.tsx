/*
 * Renders the whole app and waits for a heading that reads Marvix.
 */
import { render, screen } from '@testing-library/react-native';
import { App } from '@/App';

test('the client starts', async () => {
  await render(<App />);
  expect(screen.getByRole('heading', { name: 'Marvix' })).toBeOnTheScreen();
});
