/* What a shopper does with a page. */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';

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

/** Scrolls the page or list around a view so far down that every measured view is above the screen. */
export async function scrollDown(view: Parameters<typeof fireEvent.scroll>[0]) {
  jest
    .spyOn(View.prototype, 'measureLayout')
    .mockImplementation((_content, tell) => (tell as (...box: number[]) => void)(0, 100, 390, 100));
  await fireEvent.scroll(view, {
    nativeEvent: {
      contentOffset: { x: 0, y: 1000 },
      contentSize: { width: 390, height: 5000 },
      layoutMeasurement: { width: 390, height: 700 },
    },
  });
}
