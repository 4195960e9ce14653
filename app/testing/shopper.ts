/* What a shopper does with a page. */
import { act, fireEvent, screen } from '@testing-library/react-native';

export async function press(name: string | RegExp, role = 'button') {
  await fireEvent.press(await screen.findByRole(role, { name }));
}

/** Types each text into the field of that name. */
export async function fillIn(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
}

/** That of the page in front. */
const refreshControl = () =>
  screen.container.queryAll(({ props }) => Boolean(props.refreshControl)).at(-1)?.props
    .refreshControl.props;

export const pullToRefresh = () => act(async () => void refreshControl().onRefresh());

export const isRefreshing = (): boolean => refreshControl().refreshing;
