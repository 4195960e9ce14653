import { color, space } from '@/foundation/theme/tokens';

/** Sets a section off from the white page, from edge to edge. */
export const TINTED_BAND = {
  paddingVertical: space.lg,
  backgroundColor: color.accentTint,
} as const;
