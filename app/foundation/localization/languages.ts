/*
 * Builds the whole dictionary of each language once, when the module loads, so that
 * `useLocalization` only has to look one up.
 */
import type { Dictionary } from './dictionary';
import { english } from './english/english';
import { german } from './german/german';

export type Language = 'en' | 'gr';

type Section = Record<string, unknown>;

/**
 * A list is no section, so a translated one replaces the English list instead of being merged
 * index by index.
 */
const isSection = (entry: unknown): entry is Section =>
  typeof entry === 'object' && !Array.isArray(entry);

/** Entry by entry, at every depth, what the translation lacks comes from the reference. */
function withFallback<Reference extends Section>(
  translation: Section,
  reference: Reference,
): Reference {
  const translated = Object.entries(translation).map(([key, entry]) => {
    const original = reference[key];
    return [key, isSection(entry) && isSection(original) ? withFallback(entry, original) : entry];
  });
  // A new object at each level leaves `english` unchanged, and keeps a key that only the
  // translation has.
  return { ...reference, ...Object.fromEntries(translated) };
}

export const dictionaries: Record<Language, Dictionary> = {
  en: english,
  gr: withFallback(german, english),
};
