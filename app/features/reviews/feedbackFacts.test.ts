import { aReview } from '@/testing/reviews';
import { averageText, photosOf } from './feedbackFacts';

it.each([
  [4.25, '4.3'],
  [4.35, '4.4'],
  [4.24, '4.2'],
  [5, '5.0'],
])('shows an average of %p as %p', (average, text) => {
  expect(averageText(average)).toBe(text);
});

it('gathers the photos in order, past reviews without any and empty entries', () => {
  const photo = (name: string) => ({ thumb_url: name, original_url: name });
  const reviews = [
    aReview(1, { images_data: [photo('a'), null, photo('b')] }),
    aReview(2),
    aReview(3, { images_data: [photo('c')] }),
  ];
  expect(photosOf(reviews)).toEqual(['a', 'b', 'c'].map(photo));
});
