import { chanceFor } from './chance.ts';
import { notable } from './notable.ts';
import type { MediaPath, Product } from './product.ts';
import {
  COMMON_QUESTIONS,
  CONTENT,
  DELIGHTED,
  DISAPPOINTED,
  REVIEWERS,
  TOPICS,
  UNDECIDED,
  UPSET,
} from './reviewTexts.ts';

interface Votes {
  votesUp: number;
  votesDown: number;
}

export interface ReviewSeed extends Votes {
  id: number;
  score: number;
  title: string;
  content: string;
  author: string;
  daysAgo: number;
  photos: MediaPath[];
}

export interface QuestionSeed {
  content: string;
  author: string;
  daysAgo: number;
  answer: Votes & { id: number; content: string };
}

const SNAPSHOTS = Array.from({ length: 8 }, (_, index) => `reviews/earrings-${index + 1}.webp`);

const topicOf = ({ categories: [top = ''] }: Product) => TOPICS[top];

const idFor = (product: Product, index: number) => Number(product.sku) * 100 + index;

function hasFeedback(product: Product) {
  if (product === notable.unreviewed) return false;
  return Object.values(notable).includes(product) || !chanceFor(`feedback ${product.sku}`).oneIn(7);
}

/** Every opinion that could be held of the product, with its score. */
function opinionsOn(product: Product) {
  const delighted = [...DELIGHTED, ...(topicOf(product)?.praise ?? [])];
  return [UPSET, DISAPPOINTED, UNDECIDED, CONTENT, delighted].flatMap((texts, index) =>
    texts.map(([title, content]) => ({ score: index + 1, title, content })),
  );
}

/** Earrings are what the snapshots show; other reviewers now and then post a catalogue view. */
function photosFor(product: Product, index: number): MediaPath[] {
  if (product !== notable.muchReviewed) return index % 6 === 2 ? product.pictures.slice(0, 2) : [];
  if (index % 3 === 2) return [];
  const first = index % SNAPSHOTS.length;
  return SNAPSHOTS.slice(first, first + (index % 4 === 0 ? 3 : 1));
}

/** Newest first. No text comes twice. */
export function reviewsOf(product: Product): ReviewSeed[] {
  if (!hasFeedback(product)) return [];
  const chance = chanceFor(`reviews ${product.sku}`);
  const authors = chance.shuffled(REVIEWERS);
  const opinions = chance.shuffled(opinionsOn(product));
  const held =
    product === notable.muchReviewed
      ? opinions
      : opinions
          .filter(({ score }) => score > 3 || chance.oneIn(3))
          .slice(0, chance.between(2, 18));
  return held.map((opinion, index) => ({
    ...opinion,
    id: idFor(product, index),
    author: authors[index % authors.length] ?? REVIEWERS[0],
    daysAgo: index * 9 + chance.between(1, 9),
    votesUp: chance.between(0, 24),
    votesDown: chance.between(0, 2),
    photos: photosFor(product, index),
  }));
}

/** Newest first, and all of them answered. */
export function questionsOf(product: Product): QuestionSeed[] {
  if (!hasFeedback(product)) return [];
  const chance = chanceFor(`questions ${product.sku}`);
  const exchanges = chance.shuffled([...(topicOf(product)?.questions ?? []), ...COMMON_QUESTIONS]);
  const count = product === notable.muchReviewed ? exchanges.length : chance.between(1, 4);
  return exchanges.slice(0, count).map(([content, answer], index) => ({
    content,
    author: chance.pick(REVIEWERS),
    daysAgo: index * 20 + chance.between(2, 20),
    answer: {
      id: idFor(product, index),
      content: answer,
      votesUp: chance.between(0, 15),
      votesDown: chance.between(0, 1),
    },
  }));
}
