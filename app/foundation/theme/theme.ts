import { COLORS } from './colors';
import { FONT_SIZES, FONTS, SIZES } from './typography';

export const THEME = { SIZES, COLORS, FONT_SIZES, FONTS } as const;
