/*
 * Keeps the facts and labels for stones and cuts, and estimates a carat weight from a price. The
 * price limit in `isFine` steers two results: below it the key 'diamond' yields the facts of
 * moissanite, and from it on a carat costs six times as much.
 */
import type { Backdrop, Cut, Look, Stone } from '../looks.ts';

interface StoneFacts {
  name: string;
  origin: string;
  hardness: string;
  backdrop: Backdrop;
  praise: string;
}

export const STONES: Record<Stone, StoneFacts> = {
  ruby: {
    name: 'Ruby',
    origin: 'Mozambique',
    hardness: '9',
    backdrop: 'blush',
    praise: 'Ruby, the birthstone of July, glows a warm, saturated red even by candlelight.',
  },
  sapphire: {
    name: 'Blue Sapphire',
    origin: 'Sri Lanka',
    hardness: '9',
    backdrop: 'mist',
    praise: 'Sapphire, the birthstone of September, moves from cornflower to midnight blue.',
  },
  emerald: {
    name: 'Emerald',
    origin: 'Zambia',
    hardness: '7.5 to 8',
    backdrop: 'sage',
    praise: 'Emerald, the birthstone of May, has the cool, deep green of a garden after rain.',
  },
  amethyst: {
    name: 'Amethyst',
    origin: 'Uruguay',
    hardness: '7',
    backdrop: 'lilac',
    praise: 'Amethyst, the birthstone of February, is a royal purple with flashes of rose.',
  },
  diamond: {
    name: 'Diamond',
    origin: 'Botswana',
    hardness: '10',
    backdrop: 'lilac',
    praise: 'Diamond, the birthstone of April, returns every ray of light as pure white fire.',
  },
  opal: {
    name: 'Opal',
    origin: 'Ethiopia',
    hardness: '5.5 to 6.5',
    backdrop: 'mist',
    praise: 'Opal, the birthstone of October, shows a play of color that no two stones share.',
  },
};

/**
 * Only the backdrop is inherited from diamond. The spread has to come first, or it would overwrite
 * the four fields given here.
 */
const MOISSANITE: StoneFacts = {
  ...STONES.diamond,
  name: 'Moissanite',
  origin: 'Lab created',
  hardness: '9.25',
  praise: 'Moissanite throws more rainbow fire than a diamond, at a fraction of the price.',
};

/** From this price on, white stones are diamonds and the metal is solid gold. */
export const isFine = (price: number) => price >= 500;

export const stoneFacts = (stone: Stone, price: number) =>
  stone === 'diamond' && !isFine(price) ? MOISSANITE : STONES[stone];

export const CUTS: Record<Cut, string> = {
  round: 'Round',
  oval: 'Oval',
  pear: 'Pear',
  cushion: 'Cushion',
  emerald: 'Octagon',
  marquise: 'Marquise',
};

/**
 * These rates hold below the fine limit; `caratsFor` multiplies them above it.
 */
const PRICE_OF_ONE_CARAT: Record<Stone, number> = {
  ruby: 70,
  sapphire: 70,
  emerald: 110,
  amethyst: 9,
  diamond: 90,
  opal: 30,
};

export function caratsFor(stone: Stone, price: number) {
  // A ruby at 499.99 is reckoned at 70 a carat and comes to 2.65; at 500 the rate is 420 and the
  // result drops to 1.10.
  const priceOfOne = PRICE_OF_ONE_CARAT[stone] * (isFine(price) ? 6 : 1);
  // The square root makes the weight grow more slowly than the price, and the factor 20 rounds it
  // to steps of 0.05. A ruby at 149.99 gives 149.99 / 70 = 2.14, root 1.46, 29 steps, so "1.45".
  return (Math.round(Math.sqrt(price / priceOfOne) * 20) / 20).toFixed(2);
}

export const looseLook = (style: string, stone: Stone, cut: Cut): Look => ({
  kind: 'loose',
  style,
  stone,
  cut,
  background: STONES[stone].backdrop,
});
