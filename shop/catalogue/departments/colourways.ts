import type { Listing, Presentation, Terms } from '../listing.ts';
import type { Colour } from '../looks.ts';

export interface ColourTerms extends Terms {
  otherColours?: Colour[];
}

/** An article in its listed colour, with a colour option where it comes in others too. */
export function colourways(
  listed: Colour,
  { otherColours }: ColourTerms,
  show: (colour: Colour) => Presentation,
): Presentation & Pick<Listing, 'finishes'> {
  if (!otherColours) return show(listed);
  const values = [listed, ...otherColours].map((colour): [string, Presentation] => [
    colour,
    show(colour),
  ]);
  return { ...show(listed), finishes: { id: 'color', displayName: 'Color', values } };
}
