import type { TextStyle } from 'react-native';
import { COLORS } from './colors';
import { fontStack } from './fontStack';

export const SIZES = {
  fontSizeXXL: 24,
  fontSizeXL: 20,
  fontSizeL: 18,
  fontSizeM: 16,
  fontSizeXM: 14,
  fontSizeS: 13,
  fontSizeXS: 12,
  fontSizeXXS: 10,
  fontSize42: 42,
  fontWeight800: '800',
  fontWeight700: '700',
  fontWeight600: '600',
  fontWeight500: '500',
  fontWeight400: '400',
  fontWeight300: '300',
  fontWeight200: '200',
  fontWeight100: '100',
} as const;

export const FONT_SIZES = {
  heading1: 36,
  heading2: 24,
  subHeading1: 20,
  subHeading2: 18,
  subHeading3: 16,
  subHeading4: 14,
  paragraph1: 16,
  paragraph2: 14,
  paragraph3: 12,
  paragraph4: 10,
  paragraph5: 8,
  paragraphBold1: 14,
  paragraphBold3: 12,
  buttonBig: 16,
  buttonSmall: 14,
} as const;

export const FONT_FAMILY = { fontFamilyName: fontStack('Helvetica Neue') } as const;

/** Each weight is a family of its own: never add a `fontWeight` to one. */
export const OPEN_SANS = {
  regular: fontStack('OpenSans-Regular'),
  semiBold: fontStack('OpenSans-SemiBold'),
  bold: fontStack('OpenSans-Bold'),
} as const;

function helvetica(
  fontSize: number,
  fontWeight: TextStyle['fontWeight'],
  lineHeight: number,
  color: string = COLORS.color1C1C1E,
) {
  return { fontSize, fontFamily: FONT_FAMILY.fontFamilyName, fontWeight, color, lineHeight };
}

const regular = (fontSize: number) => ({ fontSize, fontFamily: OPEN_SANS.regular });
const semiBold = (fontSize: number) => ({ fontSize, fontFamily: OPEN_SANS.semiBold });
const bold = (fontSize: number) => ({ fontSize, fontFamily: OPEN_SANS.bold });

export const FONTS = {
  headingH1Bold: helvetica(SIZES.fontSizeXXL, SIZES.fontWeight700, 29.3),
  headingH2Bold: helvetica(SIZES.fontSizeXL, SIZES.fontWeight700, 24.42),
  headingH142: helvetica(SIZES.fontSize42, SIZES.fontWeight700, 42, COLORS.colorFFFFFF),
  subHeadingTitle1Bold: helvetica(SIZES.fontSizeL, SIZES.fontWeight500, 21.98),
  subHeadingTitle2Bold: helvetica(SIZES.fontSizeM, SIZES.fontWeight700, 19.54),
  textParagraph16: helvetica(SIZES.fontSizeM, SIZES.fontWeight400, 25.6),
  textParagraph16M: helvetica(SIZES.fontSizeM, SIZES.fontWeight500, 25.6),
  textParagraph16B: helvetica(SIZES.fontSizeM, SIZES.fontWeight700, 25.6),
  textParagraph14: helvetica(SIZES.fontSizeXM, SIZES.fontWeight400, 19.6),
  textParagraph14M: helvetica(SIZES.fontSizeXM, SIZES.fontWeight500, 19.6),
  textParagraph14B: helvetica(SIZES.fontSizeXM, SIZES.fontWeight700, 19.6),
  textParagraph12: helvetica(SIZES.fontSizeXS, SIZES.fontWeight400, 16.8),
  textParagraph12M: helvetica(SIZES.fontSizeXS, SIZES.fontWeight500, 14.65),
  textParagraph12MDisable: helvetica(
    SIZES.fontSizeXS,
    SIZES.fontWeight500,
    14.65,
    COLORS.color6B7075,
  ),
  cta13: helvetica(SIZES.fontSizeS, SIZES.fontWeight500, 18.2),

  headingBold1: bold(FONT_SIZES.heading1),
  headingBold2: bold(FONT_SIZES.heading2),
  subHeadingBold1: bold(FONT_SIZES.subHeading1),
  subHeadingBold2: bold(FONT_SIZES.subHeading2),
  subHeadingBold3: bold(FONT_SIZES.subHeading3),
  subHeadingBold4: semiBold(FONT_SIZES.subHeading4),
  paragraphBold1: semiBold(FONT_SIZES.paragraphBold1),
  paragraphBold2: bold(FONT_SIZES.paragraph2),
  paragraphBold3: semiBold(FONT_SIZES.paragraphBold3),
  paragraphBold4: bold(FONT_SIZES.paragraph4),
  paragraphBold5: bold(FONT_SIZES.paragraph5),
  heading1: semiBold(FONT_SIZES.heading1),
  heading2: semiBold(FONT_SIZES.heading2),
  subHeading1: semiBold(FONT_SIZES.subHeading1),
  subHeading2: semiBold(FONT_SIZES.subHeading2),
  subHeading3: semiBold(FONT_SIZES.subHeading3),
  paragraph1: regular(FONT_SIZES.paragraph1),
  paragraph2: regular(FONT_SIZES.paragraph2),
  paragraph3: regular(FONT_SIZES.paragraph3),
  paragraph4: regular(FONT_SIZES.paragraph4),
  paragraph5: regular(FONT_SIZES.paragraph5),
  buttonBig: semiBold(FONT_SIZES.buttonBig),
  buttonSmall: semiBold(FONT_SIZES.buttonSmall),
} as const satisfies Record<string, TextStyle>;
