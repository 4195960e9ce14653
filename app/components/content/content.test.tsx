import { render, screen, userEvent } from '@testing-library/react-native';
import { Accordion } from './Accordion';
import { HtmlText } from './HtmlText';
import { ProductRating } from './ProductRating';
import { readHtml } from './readHtml';

const linesOf = (html: string) =>
  readHtml(html).map(
    ({ depth, marker, runs }) =>
      '>'.repeat(depth) + (marker ?? '') + runs.map(({ text }) => text).join(''),
  );

test.each([
  ['plain &amp; simple', ['plain & simple']],
  [
    '<p> One\n <b> two </b> three </p>\n<p><br></p><div>Four<br> five</div>',
    ['One two three', 'Four\nfive'],
  ],
  ['<ol><li><p>a</p><ul><li>b</ul><li>c</ol>d', ['>1.a', '>>•b', '>2.c', 'd']],
  ['<style>p{}</style><script>steal()</script><p>Open <i>ended', ['Open ended']],
  ['<table><tr><th>Metal</th><td>Gold</td></tr><tr><td>7</td></tr></table>', ['Metal Gold', '7']],
])('%j is read as its lines', (html, lines) => {
  expect(linesOf(html)).toEqual(lines);
});

test('marks nest, and only harmless addresses become links', () => {
  const html = '<b>a<a href="https://shop.test">b</a></b><a href="javascript:steal()">c</a>';
  expect(readHtml(html)[0]?.runs).toEqual([
    { text: 'a', bold: true },
    { text: 'b', bold: true, link: 'https://shop.test' },
    { text: 'c' },
  ]);
});

test('an accordion shows its description once it is opened', async () => {
  await render(
    <Accordion title="Description">
      <HtmlText html="<h2>Care</h2><ul><li>Keep dry</li></ul>" />
    </Accordion>,
  );
  expect(screen.queryByText('Keep dry')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Description' }));
  expect(screen.getByRole('heading', { name: 'Care' })).toBeOnTheScreen();
  expect(screen.getByText('Keep dry')).toBeOnTheScreen();
});

test.each([
  ['4.5 stars', 4.5],
  [4.26, 4.3],
  [null, 0],
  ['none', 0],
  [7, 5],
])('the rating %p counts as %p', async (rating, stars) => {
  await render(<ProductRating rating={rating} />);
  expect(screen.getByLabelText(`${stars} out of 5 stars`)).toBeOnTheScreen();
});
