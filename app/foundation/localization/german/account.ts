/*
 * Holds German texts about referring friends and deleting the account; `satisfies` rejects a key
 * that the type lacks but lets entries be left out, and `withFallback` fills those from English.
 */
import type { Translation } from '../dictionary';

export const account = {
  referFriend: {
    pageTitle: 'Freunde werben',
  },
  deleteMarvixAccount: {
    queriesContact: 'Bei Fragen hilft Ihnen unser',
    customerService: 'Kundenservice',
    continue: 'Weiter',
    DateAndAccountDeletion: 'Daten und Konto löschen',
    textinputHeader: 'Bitte geben Sie zur Bestätigung Ihr Passwort ein',
    checkBoxText:
      'Mir ist bewusst, dass ich mein Konto und alle damit verbundenen Daten lösche und dass dies die Rückgabe von Artikeln erschweren kann.',
    passwordError: 'PIN / Passwort war falsch. Bitte versuchen Sie es erneut',
    btnDeleteText: 'Mein Konto löschen',
  },
} satisfies Translation;
