import type { TextStyle, ViewStyle } from 'react-native';
import { ColorCode } from './colorCode';
import { COLORS } from './colors';
import { FONTS } from './typography';

/**
 * Colours by what they are for. Ink and white carry the page; the accent is used sparingly.
 * Those of texts reach a contrast of 4.5 on white, except `muted`, which is for icons.
 */
export const color = {
  ink: COLORS.color1C1C1E,
  secondary: COLORS.color6B7075,
  muted: COLORS.colorA9B1BB,
  inverse: COLORS.colorFFFFFF,

  surface: COLORS.colorFFFFFF,
  page: COLORS.colorFAFAFA,
  fill: COLORS.colorF4F4F4,
  line: COLORS.colorE5E8EB,
  lineStrong: COLORS.colorC8D2DD,
  glass: COLORS.colorFFFFFFE5,
  scrim: ColorCode.ModalBackgroundColor,
  veil: 'rgba(255, 255, 255, 0.28)',
  stage: ColorCode.secondary,

  accent: '#5F66C4',
  accentSoft: COLORS.color868CE0,
  accentTint: COLORS.colorF3F3FC,
  link: ColorCode.info,

  danger: '#CC2222',
  dangerTint: COLORS.color2E23636,
  success: '#087F0C',
  successTint: ColorCode.enabltChipBgColor,
  gold: COLORS.colorF9A90A,
  goldTint: 'rgba(249, 169, 10, 0.16)',
} as const;

/** The colours that a text or an icon may have. */
export type Tone = keyof Pick<
  typeof color,
  'ink' | 'secondary' | 'muted' | 'inverse' | 'accent' | 'link' | 'danger' | 'success' | 'gold'
>;

/** `lg` is the margin of a page. */
export const space = { xxs: 2, xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32, huge: 48 } as const;

/** `md` for controls, `lg` for cards and pictures, `xl` for sheets and dialogs. */
export const radius = { sm: 4, md: 8, lg: 12, xl: 20, pill: 999 } as const;

export const size = {
  /** The least that a finger needs. */
  touch: 44,
  /** On tablets: the widest that a page gets. */
  page: 840,
  /** On tablets: the widest that a form or a sheet gets. */
  column: 560,
} as const;

export const shadow = {
  card: { boxShadow: '0 1px 2px rgba(28, 28, 30, 0.04), 0 2px 10px rgba(28, 28, 30, 0.06)' },
  floating: { boxShadow: '0 2px 6px rgba(28, 28, 30, 0.08), 0 10px 28px rgba(28, 28, 30, 0.14)' },
  bar: { boxShadow: '0 -2px 12px rgba(28, 28, 30, 0.06)' },
} as const satisfies Record<string, ViewStyle>;

export const textStyle = {
  display: { ...FONTS.heading1, lineHeight: 44, letterSpacing: -0.8 },
  headline: { ...FONTS.heading2, lineHeight: 32, letterSpacing: -0.4 },
  title: { ...FONTS.subHeading1, lineHeight: 28, letterSpacing: -0.3 },
  section: { ...FONTS.subHeading2, lineHeight: 26, letterSpacing: -0.2 },
  subtitle: { ...FONTS.subHeading3, lineHeight: 22, letterSpacing: -0.1 },
  price: { ...FONTS.subHeadingBold3, lineHeight: 22 },
  lead: { ...FONTS.paragraph1, lineHeight: 24 },
  body: { ...FONTS.paragraph2, lineHeight: 20 },
  bodyStrong: { ...FONTS.paragraphBold1, lineHeight: 20 },
  caption: { ...FONTS.paragraph3, lineHeight: 17 },
  captionStrong: { ...FONTS.paragraphBold3, lineHeight: 17 },
  // For counts and side notes. Nothing is smaller, because the phones' text size setting is ignored.
  fine: { ...FONTS.paragraph4, fontSize: 12, lineHeight: 15 },
  fineStrong: { ...FONTS.paragraphBold4, fontSize: 12, lineHeight: 15 },
  overline: {
    ...FONTS.paragraphBold4,
    fontSize: 11,
    lineHeight: 15,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
  },
} as const satisfies Record<string, TextStyle>;

export type TextVariant = keyof typeof textStyle;

/** Browsers ignore a width of 0 for the ring that they draw by themselves. */
export const noFocusRing = { outlineStyle: 'solid', outlineWidth: 0 } as const;
