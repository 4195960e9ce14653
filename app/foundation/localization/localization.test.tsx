/*
 * Checks the merged dictionaries and the hook that picks one of them. The store has just the slice
 * that the hook reads, and a small component shows one text from it. The other tests read the
 * dictionaries directly.
 */
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { dictionaries } from './languages';
import { useLocalization } from './useLocalization';

const { en, gr } = dictionaries;

function Greeting() {
  const { localize } = useLocalization();
  return <Text>{localize.hello}</Text>;
}

test('what is on screen follows the selected language', async () => {
  // An action without a payload, such as the one that the store dispatches when it is created,
  // selects English.
  const LocalizationReducer = (_: unknown, action: UnknownAction) => ({
    selectedLanguage: action.payload ?? 'en',
  });
  const store = configureStore({ reducer: { LocalizationReducer } });
  await render(
    <Provider store={store}>
      <Greeting />
    </Provider>,
  );
  expect(screen.getByText('Hello')).toBeOnTheScreen();

  await act(() => store.dispatch({ type: 'choose', payload: 'gr' }));
  expect(screen.getByText('Hallo')).toBeOnTheScreen();
});

test('German falls back to English for a section, a subsection and a single entry', () => {
  expect(gr.home.categories).toBe('Categories');
  // `login` is mixed: this message comes from English while the validation text below is German,
  // so the merge must go deeper than the top level.
  expect(gr.login.message.userAppleSignFailed).toBe('Sign In with Apple has been failed.');
  expect(gr.login.validation.emptyEmail).toMatch(/^Bitte/);
  expect(gr.drawerMenu.loggedIn.account).toMatchObject({ name: 'Mein Konto', logout: 'Logout' });
});

test('a list is translated whole, and English is left untouched', () => {
  expect(gr.search.filterTab).toEqual(['Ringe', 'Ohrringe', 'Halsketten', 'Armbänder', 'Uhren']);
  expect(en.drawerMenu.loggedIn.account.name).toBe('My Account');
  // This key is German only. It would turn up here if the merge wrote into the English object.
  expect(en.drawerMenu.loggedIn.account).not.toHaveProperty('manageWatchlist');
});

// `%#` puts the index of the case into the title, because the case itself is a whole dictionary.
test.each([en, gr])(
  'texts carry the deployment’s service number without its "1-" (%#)',
  (localize) => {
    expect(localize.forgotPassword.supportNumber).toBe(' 800-555-0142 ');
    expect(localize.addressBook.data.contactCustomerCare).toMatch(/ 800-555-0142\.$/);
  },
);
