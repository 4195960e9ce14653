/*
 * Converts rows of jewellery data into listings for whichever kind of jewel the caller describes.
 * For each row, jewels gathers the design, stone, cut, metal and price into one record, and
 * present derives the text, facts and pictures from it. The same presenting function is passed to
 * finishesOf, which runs it again on altered records when other metals or stones are offered.
 * Price runs through it all: it selects the metal's name and the brand, and goes into the stone's
 * facts and weight.
 */
import { BRANDS } from '../brands.ts';
import { chanceFor } from '../chance.ts';
import type { Listing, Presentation, Terms } from '../listing.ts';
import type { Cut, Look, Metal, Stone } from '../looks.ts';
import { CUTS, STONES, caratsFor, isFine, looseLook, stoneFacts } from './stones.ts';

export interface JewelStyle {
  /** Ends the name: "Halo Ring". */
  noun: string;
  category: string;
  story: string;
  facts: Record<string, string>;
  /** Set with many small stones instead of one that is worth a picture of its own. */
  isPaved?: true;
}

interface JewelTerms extends Terms {
  otherMetals?: Metal[];
  otherStones?: Stone[];
}

export type JewelRow<Style> = [
  design: string,
  style: Style,
  stone: Stone,
  cut: Cut,
  metal: Metal,
  price: number,
  terms?: JewelTerms,
];

interface JewelKind<Style extends string> {
  kind: string;
  styles: Record<Style, JewelStyle>;
  sizes?: string[];
  /** Each design is shown in two of them. */
  poses?: string[];
}

interface Jewel {
  design: string;
  style: string;
  stone: Stone;
  cut: Cut;
  metal: Metal;
  price: number;
}

const METALS: Record<Metal, { everyday: string; fine: string }> = {
  gold: { everyday: 'Yellow Gold Vermeil', fine: '14K Yellow Gold' },
  rose: { everyday: 'Rose Gold Vermeil', fine: '14K Rose Gold' },
  silver: { everyday: 'Sterling Silver', fine: '14K White Gold' },
};

const metalName = ({ metal, price }: Jewel) => METALS[metal][isFine(price) ? 'fine' : 'everyday'];
const stoneName = ({ stone, price }: Jewel) => stoneFacts(stone, price).name;

function looksOf(jewel: Jewel, { kind, poses = [] }: JewelKind<string>, { isPaved }: JewelStyle) {
  const { style, stone, cut, metal } = jewel;
  // Gold pieces stand on ivory, except rubies, which use the stone's backdrop as pieces in other
  // metals do.
  const background = metal === 'gold' && stone !== 'ruby' ? 'ivory' : STONES[stone].backdrop;
  const look: Look = { kind, style, stone, cut, metal, background };
  // Seeded by the design name, so every finish of one design gets the same two poses; fewer are
  // used if fewer exist.
  const ownPoses = chanceFor(jewel.design).shuffled(poses).slice(0, 2);
  // Without poses the list is empty and the plain look becomes the front, so there's always at
  // least one picture.
  const [front = look, ...turned] = ownPoses.map((pose) => ({ ...look, pose }));
  const closeUp = isPaved ? [] : [looseLook('single', stone, cut)];
  return [front, ...turned, ...closeUp] satisfies Presentation['looks'];
}

function present(jewel: Jewel, kind: JewelKind<string>, style: JewelStyle): Presentation {
  const stone = stoneFacts(jewel.stone, jewel.price);
  const carats = caratsFor(jewel.stone, jewel.price);
  const genericName = `${jewel.design} ${stone.name} ${style.noun}`;
  return {
    genericName,
    name: `${genericName} in ${metalName(jewel)}, ${carats} ctw`,
    looks: looksOf(jewel, kind, style),
    story: `${style.story} ${stone.praise}`,
    highlights: [
      `${carats} carats of ${stone.name.toLowerCase()}, set by hand`,
      `${metalName(jewel)}, nickel free and kind to sensitive skin`,
      'Arrives in a gift box with a polishing cloth',
    ],
    facts: {
      Details: { Metal: metalName(jewel), Finish: 'High polish', ...style.facts },
      Gemstone: {
        Stone: stone.name,
        Shape: CUTS[jewel.cut],
        'Total Weight': `${carats} ctw`,
        Origin: stone.origin,
        'Mohs Hardness': stone.hardness,
      },
    },
  };
}

function finishesOf(
  jewel: Jewel,
  { otherMetals, otherStones }: JewelTerms,
  show: (jewel: Jewel) => Presentation,
): Listing['finishes'] {
  // The jewel's own finish comes first, then a copy for each alternative with one field changed.
  // The price is kept, so a ring at one price has all its metals named from the same column of
  // METALS.
  const named = (others: Partial<Jewel>[], name: (jewel: Jewel) => string) =>
    [jewel, ...others.map((other) => ({ ...jewel, ...other }))].map(
      (finish): [string, Presentation] => [name(finish), show(finish)],
    );
  // Metals take precedence: a row with both kinds of alternatives offers only the metals.
  if (otherMetals) {
    const others = otherMetals.map((metal) => ({ metal }));
    return { id: 'metal', displayName: 'Metal', values: named(others, metalName) };
  }
  if (otherStones) {
    const others = otherStones.map((stone) => ({ stone }));
    return { id: 'stone', displayName: 'Gemstone', values: named(others, stoneName) };
  }
  return undefined;
}

/**
 * NoInfer leaves kind.styles as the sole source of Style, so a misspelt style in a row is an error
 * instead of widening the type.
 */
export function jewels<Style extends string>(
  kind: JewelKind<Style>,
  rows: JewelRow<NoInfer<Style>>[],
): Listing[] {
  return rows.map(([design, style, stone, cut, metal, price, terms = {}]) => {
    const jewel = { design, style, stone, cut, metal, price };
    const show = (finish: Jewel) => present(finish, kind, kind.styles[style]);
    return {
      ...show(jewel),
      design,
      price,
      terms,
      brand: isFine(price) ? BRANDS.fineJewelry : BRANDS.jewelry,
      category: kind.styles[style].category,
      attributes: { gemstone: stoneName(jewel), cut: CUTS[cut], metal: metalName(jewel) },
      finishes: finishesOf(jewel, terms, show),
      sizes: kind.sizes,
    };
  });
}
