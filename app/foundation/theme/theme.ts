import { COLORS } from './colors';
import { IMAGES } from './images';
import { FONT_SIZES, FONTS, SIZES } from './typography';

export const THEME = { SIZES, COLORS, FONT_SIZES, FONTS, IMAGES } as const;
