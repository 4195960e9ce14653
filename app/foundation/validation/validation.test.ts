import { isValidDate, ValidateDOB } from './dates';
import { isValidURL } from './isValidURL';
import { Regex } from './regex';

test.each([
  [
    'regexEmail',
    ['jane.doe@mail.example.co', 'x"a b"@example.com', 'a@[10.0.0.1]'],
    ['jane doe@example.com', '"a b"@example.com', 'a..b@example.com', 'a@example.c'],
  ],
  [
    'regexPassword',
    ['Abcdefg1', 'Abcdefg1@#?&'],
    ['Abcdef1', 'Abcdefghijkl1', 'Abc defg1', 'abcdefg1', 'ABCDEFG1', 'Abcdefgh'],
  ],
  [
    'regexYouTubeURL',
    ['https://m.youtube.com/watch?v=a1', 'youtu.be/a1'],
    ['https://example.com/watch?v=a1'],
  ],
] as const)('%s tells good from bad', (name, good, bad) => {
  expect([...good, ...bad].filter((text) => Regex[name].test(text))).toEqual(good);
});

test('a typed name keeps the letters of every language, blanks, hyphens and apostrophes', () => {
  const kept = (text: string) => text.replace(Regex.onlyAlphabet, '');
  expect(kept("José-María O'Brien 2!")).toBe("José-María O'Brien ");
  expect(kept('Łucja Нина 美咲 मीरा')).toBe('Łucja Нина 美咲 मीरा');
});

test.each([
  ['29/02/2020', true],
  ['29/02/2000', true],
  ['29/02/1900', false],
  ['31/04/2020', false],
  ['00/01/2020', false],
  ['01/13/2020', false],
  ['1/1/2020', false],
  [' 01/01/2020', false],
])('%p is a date: %p', (text, valid) => {
  expect(isValidDate(text)).toBe(valid);
});

test.each([
  ['20/06/2011', true],
  ['29/02/2000', true],
  ['31/04/2000', true],
  ['21/06/2011', 'You must be 13 years old or above to proceed.'],
  ['01/12/2024', 'You must be 13 years old or above to proceed.'],
  ['01/01/2025', 'Invalid date. Please enter a date in the past or present.'],
  ['29/02/1900', 'Invalid date for February. Please enter a day between 1 and 28.'],
  ['30/02/2004', 'Invalid date for February. Please enter a day between 1 and 29.'],
  ['32/13/2000', 'Invalid day. Please enter a day between 1 and 31.'],
  ['01/13/2000', 'Invalid month. Please enter a month between 1 and 12.'],
  ['1/1/2000', 'Invalid DOB format. Please use DD/MM/YYYY.'],
])('on 20 June 2024 the date of birth %p gives %p', (text, verdict) => {
  expect(ValidateDOB(text, new Date(2024, 5, 20))).toBe(verdict);
});

describe('isValidURL', () => {
  test.each([
    ['HTTPS://Shop.Example.com:8443/c/rings_2?sort=new&q=a%20b#top', true],
    ['example.com', true],
    ['http://127.0.0.1:4600/terms.html', true],
    ['a--b.example.com', true],
    ['a-.example.com', false],
    ['-a.example.com', false],
    ['http://localhost:4600/terms.html', false],
    ['/c/rings', false],
    ['ftp://example.com', false],
    ['example.com/a b', false],
  ])('%p is a web address: %p', (text, valid) => {
    expect(isValidURL(text)).toBe(valid);
  });

  test.each(['a', 'a-', 'ab.', 'ab.cd/'])('turns down a very long link of %p at once', (piece) => {
    const started = performance.now();

    expect(isValidURL(`${piece.repeat(50_000)}!`)).toBe(false);
    expect(performance.now() - started).toBeLessThan(2000);
  });
});
