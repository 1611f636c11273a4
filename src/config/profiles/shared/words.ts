/*
 * Holds the error and update messages twice, once for each form of address. A profile's address
 * serves as the key, so the app gets one complete set and does not mix the two. Both sets have the
 * same shape, and a change of meaning in one has to be repeated by hand in the other.
 */
import { type EbboConfig } from '@/config/types';

/**
 * The values are also the keys of words, so the capital S in 'Sie' matters.
 */
export type FormOfAddress = 'du' | 'Sie';

/**
 * Both forms of address have to fill this shape completely; there is no fallback from one to the
 * other.
 */
type Words = {
  /**
   * Taken from the app's configuration type, so a message added there has to be written here for
   * both forms before the code compiles.
   */
  errorMessages: EbboConfig['errorMessages'];
  /**
   * messageUpdateUntil contains the placeholder {{date}} and message does not. The type sees only
   * strings, so a lost or misspelled placeholder goes unnoticed by the compiler.
   */
  update: Record<'message' | 'messageUpdateUntil', string>;
};

/** The messages for errors and for app versions that are out of date. */
export const words: Record<FormOfAddress, Words> = {
  du: {
    errorMessages: {
      default: {
        title: 'Das hat nicht geklappt',
        message: 'Bitte versuche es in ein paar Minuten noch einmal.',
      },
      noInetConnection: {
        title: 'Keine Internetverbindung',
        message: 'Bitte prüfe die Verbindung und versuche es noch einmal.',
      },
      downloadFailed: {
        title: 'Nicht geladen',
        message: 'Das Audio konnte nicht geladen werden. Bitte versuche es noch einmal.',
      },
      noLivestreams: {
        title: 'Kein Livestream',
        message:
          'Der Livestream ist gerade nicht erreichbar. Bitte versuche es gleich noch einmal.',
      },
      audioNotAvailable: {
        title: 'Nicht mehr verfügbar',
        message: 'Dieses Audio gibt es leider nicht mehr. Hör doch in ein anderes hinein!',
      },
    },
    update: {
      message: 'Bitte lade die neue Version, damit alles gut klingt.',
      messageUpdateUntil: 'Bitte lade die neue Version bis zum {{date}}.',
    },
  },
  Sie: {
    errorMessages: {
      default: {
        title: 'Das hat nicht geklappt',
        message: 'Bitte versuchen Sie es in ein paar Minuten noch einmal.',
      },
      noInetConnection: {
        title: 'Keine Internetverbindung',
        message: 'Bitte prüfen Sie die Verbindung und versuchen Sie es noch einmal.',
      },
      downloadFailed: {
        title: 'Nicht geladen',
        message: 'Das Audio konnte nicht geladen werden. Bitte versuchen Sie es noch einmal.',
      },
      noLivestreams: {
        title: 'Kein Livestream',
        message:
          'Der Livestream ist gerade nicht erreichbar. Bitte versuchen Sie es gleich noch einmal.',
      },
      audioNotAvailable: {
        title: 'Nicht mehr verfügbar',
        message: 'Dieses Audio gibt es leider nicht mehr. Hören Sie doch in ein anderes hinein!',
      },
    },
    update: {
      message: 'Bitte laden Sie die neue Version, damit alles gut klingt.',
      messageUpdateUntil: 'Bitte laden Sie die neue Version bis zum {{date}}.',
    },
  },
};
