/*
 * Holds the German texts of the search page and of the form for questions. An entry given here is
 * shown as it stands, and only a missing one is taken from English. A list such as `filterTab`
 * replaces the English one whole, so it has to be complete.
 */
import type { Translation } from '../dictionary';

export const catalogue = {
  search: {
    title: 'Suche',
    recentSearches: 'Letzte Suchen',
    trendingSearches: 'Beliebte Suchen',
    recentlyViewed: 'Zuletzt angesehen',
    searchJewelleryFashion: 'Schmuck, Mode und mehr suchen',
    clear: 'Löschen',
    filterTab: ['Ringe', 'Ohrringe', 'Halsketten', 'Armbänder', 'Uhren'],
  },
  postQuestion: {
    name: 'Name',
    email: 'Email Address',
    question: 'Question',
    postAQuestion: 'Post a Question',
    writeAQuestion: 'Write a Question',
    buttonTitleSubmit: 'Submit',
    validation: {
      emptyQuestion: 'Please enter Question.',
      emptyName: 'Please enter Your Name.',
      emptyEmail: 'Please enter Email Address.',
    },
    data: {},
    message: {
      questionSubmitted: 'Question submitted successfully.',
    },
  },
} satisfies Translation;
