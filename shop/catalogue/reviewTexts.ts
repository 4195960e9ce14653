/**
 * Holds the written material for reviews and for questions with their answers. The general review
 * lists are sorted by the buyer's mood, from delight to anger, and are worded without naming a
 * kind of article. What is true of one department only, such as a remark on stitching or a carat
 * certificate, sits in its topic, found by the link of a top-level category. The lists shrink with
 * the mood, from twelve delighted texts to two upset ones. Each entry is a pair whose order
 * matters, title first and body second, and since both are strings the compiler does not notice a
 * swap.
 */
type Texts = [title: string, content: string][];
/**
 * To the compiler this is the same type as `Texts`, because the labels in a tuple are not
 * compared. A list of reviews put in place of questions would therefore pass the type check.
 */
type Exchanges = [question: string, answer: string][];

/**
 * `as const` makes this a read-only tuple of literal names: it cannot be sorted or extended in
 * place, and a function that asks for a mutable `string[]` will not accept it without a copy. The
 * 32 names are all different, so that many reviews can be signed before a name has to return.
 */
export const REVIEWERS = [
  'Linda M.',
  'Patricia K.',
  'Denise R.',
  'Maria G.',
  'Carol Ann',
  'Joyce T.',
  'Tanya W.',
  'Priya S.',
  'Gloria H.',
  'Robert D.',
  'Mei L.',
  'Sandra B.',
  'Yvonne C.',
  'Teresa from Tulsa',
  'Keisha J.',
  'Barbara N.',
  'Frank P.',
  'Rosa V.',
  'Nadia F.',
  'Debbie O.',
  'Grandma Jo',
  'Helen Z.',
  'Marcus A.',
  'Connie E.',
  'Shirley Q.',
  'Anita R.',
  'Lorraine S.',
  'Beth in Maine',
  'Wanda L.',
  'Daniel Y.',
  'Paulette G.',
  'Irene U.',
] as const;

/** Praise that fits any product. */
export const DELIGHTED: Texts = [
  [
    'Even better in person',
    'I saw it on the evening show and hesitated. So glad I went back for it. The pictures do not do it justice.',
  ],
  [
    'Bought a second one',
    'The first was meant as a gift and I could not part with it. Enough said.',
  ],
  [
    'Perfect gift',
    'My sister opened it on her birthday and went completely quiet, which never happens.',
  ],
  ['Looks far more expensive', 'A friend guessed three times what I paid. I did not correct her.'],
  ['Love it', 'Exactly as described, and here in three days.'],
  [
    'Worth every penny',
    'I compared it with one at the mall for twice the price and honestly prefer this one.',
  ],
  [
    'A treat for myself',
    'I retired in June after 31 years of teaching and this was my present to me. It makes me smile every day.',
  ],
  [
    'Beautifully packed',
    'It came in such a pretty box that I did not need to wrap it. The quality is just as good.',
  ],
  [
    'Still like new',
    'I waited six months before writing so that I could say how it holds up. Not a mark on it.',
  ],
  [
    'My wife is thrilled',
    'I am not good at picking these things, but I got it right this time. Thank you to the host who explained it so well.',
  ],
  ['Five stars', 'Gorgeous. No notes.'],
  ['The color!', 'Rich and deep, just as it looked on my screen. I keep stopping to look at it.'],
];

/**
 * Satisfied buyers with one small reservation. The first text speaks of one star off and the last
 * of four stars, so these belong beside a score of four and would contradict any other. The
 * constant is named for the mood; the tuple label `content` means the body of a review.
 */
export const CONTENT: Texts = [
  ['Very nice', 'Well made and just as pictured. One star off because the parcel took nine days.'],
  [
    'Happy with it',
    'A touch smaller than I imagined, so do read the measurements. Lovely all the same.',
  ],
  [
    'Good value',
    'You cannot beat it at this price. The box had a dent, but everything inside was fine.',
  ],
  ['Pretty', 'The color is a shade darker than on TV. It has grown on me.'],
  ['Would buy again', 'Nice quality for the money. I wish it came in more colors.'],
  [
    'Almost perfect',
    'The first one had a tiny flaw. Customer service replaced it within the week, no fuss.',
  ],
  [
    'Mom likes it',
    'She is hard to please and she has kept it, so that is four stars from both of us.',
  ],
];

/**
 * Lukewarm verdicts, which set something acceptable against a reservation about size, finish,
 * delivery or effect. None of them mentions a number of stars, so the wording ties them to no
 * exact score.
 */
export const UNDECIDED: Texts = [
  [
    'It is okay',
    'Nothing wrong with it, it just did not wow me the way it did under the studio lights.',
  ],
  ['Nice but small', 'Good workmanship, but daintier than I like. I passed it on to my niece.'],
  ['Mixed feelings', 'Lovely design. The finish could be a little neater on the back.'],
  ['Fair for the price', 'About what I expected. It took two weeks to reach Alaska.'],
];

/**
 * The complaints here concern taste, expected size and a late parcel, not a faulty article. A text
 * about damage belongs in `UPSET`, which keeps the two moods apart.
 */
export const DISAPPOINTED: Texts = [
  ['Not for me', 'The color did not suit me at all. The return was easy, at least.'],
  ['Expected more', 'It looked much bigger on TV. Going back.'],
  [
    'Missed the birthday',
    'The item itself is fine, but it came four days after the date I was given.',
  ],
];

/**
 * The shortest of the lists: whoever needs more than two of these for one product has to repeat a
 * text. Both tell of an article that arrived damaged or unlike its picture, which sets them apart
 * from mere disappointment.
 */
export const UPSET: Texts = [
  [
    'Arrived damaged',
    'The parcel was crushed and so was I. I was refunded quickly, but it had sold out by then.',
  ],
  ['Sent it back', 'Mine did not look like the picture. Perhaps I was unlucky.'],
];

/**
 * Both lists are required, so a new department cannot be added with reviews alone. There is no
 * place for criticism by department; unhappy texts exist only in the general lists. In `TOPICS`
 * the key is a plain string, so a misspelt link compiles and finds nothing at run time. A
 * product's `categories` run from the top level down, which makes the first of them the matching
 * key.
 */
interface Topic {
  praise: Texts;
  /**
   * Meant for what depends on the kind of article, such as cleaning, fit or fabric. Questions on
   * returns, gift messages and broadcasts are in `COMMON_QUESTIONS`, and repeating them here would
   * store the same exchange twice.
   */
  questions: Exchanges;
}

/**
 * One object serves rings, necklaces, earrings and bracelets, so an edit shows in all four at
 * once. The texts therefore speak of a piece, a setting or stones and leave the kind open; a
 * remark about ring sizes or ear posts would turn up under necklaces too. Loose gemstones have a
 * topic of their own, as nothing about wearing applies to them. With ten texts of praise this
 * topic has five times as many as each of the others, but it covers four departments.
 */
const jewelry: Topic = {
  praise: [
    [
      'So much sparkle',
      'It throws little lights all over the car when the sun hits it. I have been asked about it twice in the grocery line.',
    ],
    [
      'No irritation at all',
      'I react to almost every metal and have worn this for three weeks straight without a problem.',
    ],
    [
      'My jeweler was impressed',
      'I took it in to be appraised and he asked where I had found it. The setting is very clean.',
    ],
    [
      'Wore it to the wedding',
      'Mother of the bride, and I got nearly as many compliments as she did.',
    ],
    ['A future heirloom', 'My granddaughter has already asked whether she can have it one day.'],
    [
      'Comfortable all day',
      'Light, smooth, and it never snags. I forget I have it on until someone mentions it.',
    ],
    [
      'Lively stones',
      'Clear and bright, with no dull patch in the middle. Very good cutting for the price.',
    ],
    [
      'Anniversary surprise',
      'Forty years married and he still manages to surprise me. It is stunning.',
    ],
    ['Dresses up anything', 'I wear it with jeans as often as to church.'],
    [
      'Started a collection',
      'This was my first piece from the show. I now own five, and it is still my favorite.',
    ],
  ],
  questions: [
    ['Is it nickel free?', 'Yes. All our jewelry is nickel free and suits sensitive skin.'],
    [
      'Can I wear it in the shower?',
      'We suggest taking it off. Soap dulls the stones and wears the finish over time.',
    ],
    [
      'How should I clean it?',
      'Use lukewarm water, a drop of mild soap and a soft brush, then pat it dry.',
    ],
    ['Is the metal stamped?', 'Yes, every piece carries a purity mark in a discreet place.'],
  ],
};

/** By the link of a top-level category. */
export const TOPICS: Record<string, Topic> = {
  rings: jewelry,
  necklaces: jewelry,
  earrings: jewelry,
  bracelets: jewelry,
  gemstones: {
    praise: [
      [
        'Pride of my collection',
        'Even color and a very good polish under the loupe. The weight matched the certificate.',
      ],
      ['Having it set', 'My goldsmith says it fits a standard mount, and that I did well.'],
    ],
    questions: [
      [
        'Does it come with a certificate?',
        'Yes, a signed certificate states the weight, measurements and origin.',
      ],
      [
        'Can a local jeweler set it?',
        'Certainly. It is cut to a standard size for ready-made settings.',
      ],
    ],
  },
  watches: {
    praise: [
      [
        'Keeps perfect time',
        'Two months in and I have not had to adjust it. Easy to read without my glasses.',
      ],
      ['Handsome watch', 'It has a reassuring weight and sits flat on the wrist.'],
    ],
    questions: [
      [
        'Can I swim with it?',
        'It shrugs off rain and hand washing, but please take it off to swim.',
      ],
      ['What wrist sizes does it fit?', 'From about 6 to 8.25 inches.'],
    ],
  },
  handbags: {
    praise: [
      [
        'That leather smell',
        'Soft, with straight, even stitching. My phone, wallet and glasses all have their place.',
      ],
      ['My everyday bag now', 'It stands up by itself and the handles do not dig in.'],
    ],
    questions: [
      ['Is it real leather?', 'Yes, full-grain leather outside, with a cotton lining.'],
      ['Will a large phone fit?', 'Easily, and the slip pockets inside are sized for one.'],
    ],
  },
  fashion: {
    praise: [
      ['So soft', 'It drapes beautifully and came out of the wash looking new.'],
      [
        'Travels well',
        'Ten days in a suitcase and hardly a crease. I wore it every other evening.',
      ],
    ],
    questions: [
      ['Does it shrink?', 'Not if you wash it cold and let it dry flat.'],
      ['Is the fabric see-through?', 'No, it is closely woven and opaque even in sunlight.'],
    ],
  },
  home: {
    praise: [
      [
        'Finishes the room',
        'One small thing, and the whole living room looks as if I had hired somebody.',
      ],
      ['Boutique quality', 'Packed with great care, and it feels handmade in the best way.'],
    ],
    questions: [
      [
        'Is the color true to the picture?',
        'Very close. Each piece is finished by hand, so shades vary a little.',
      ],
      ['How is it packed?', 'In a fitted, recyclable box that is made to survive the trip.'],
    ],
  },
};

/**
 * These answers concern the shop and not the article, so they suit every department. They state
 * its terms in plain words, such as 30 days for returns and a free gift message, and are not
 * derived from any setting, so a change of terms has to be made here by hand.
 */
export const COMMON_QUESTIONS: Exchanges = [
  [
    'Can I return it if it was a gift?',
    'Yes, within 30 days of delivery. The order number is all we need.',
  ],
  ['Can I add a gift message?', 'Yes, you can write one at checkout, free of charge.'],
  [
    'Will this be on TV again?',
    'Favorites usually return within a few weeks. The program guide shows what is coming up.',
  ],
];
