import { screen } from '@testing-library/react-native';
import { until } from './openShop';

/** A text by which to recognise a page, or a check for a page that has none. */
export type Landmark = string | RegExp | (() => boolean);

export const hasLabel = (label: string) => () => screen.queryAllByLabelText(label).length > 0;

const shows = (landmark: Landmark) =>
  typeof landmark === 'function' ? landmark() : screen.queryAllByText(landmark).length > 0;

export const untilShown = (landmark: Landmark) => until(`${landmark}`, () => shows(landmark));
