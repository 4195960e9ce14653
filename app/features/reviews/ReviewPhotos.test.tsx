import { screen } from '@testing-library/react-native';
import { renderPart } from '@/testing/parts';
import { press } from '@/testing/shopper';
import { ReviewPhotos } from './ReviewPhotos';

const photos = (length: number) =>
  Array.from({ length }, (_, index) => ({ thumb_url: `t${index}`, original_url: `o${index}` }));

it.each([
  ['strip', 0, 0, undefined],
  ['strip', 3, 3, undefined],
  ['strip', 4, 4, undefined],
  ['strip', 10, 4, '+6'],
  ['thumbnails', 6, 6, undefined],
] as const)('as %s, %i photos take %i tiles', async (form, count, tiles, caption) => {
  await renderPart(<ReviewPhotos form={form} photos={photos(count)} />);
  expect(screen.queryAllByRole('button')).toHaveLength(tiles);
  expect(screen.queryByText(/^\+/)?.props.children).toBe(caption);
});

it.each([
  ['Photo 3 of 7', '3 / 7'],
  ['All 7 photos', '4 / 7'],
])('"%s" opens all the photos at its own place', async (tile, position) => {
  await renderPart(<ReviewPhotos form="strip" photos={photos(7)} />);
  await press(tile);
  expect(screen.getByText(position)).toBeOnTheScreen();
});
