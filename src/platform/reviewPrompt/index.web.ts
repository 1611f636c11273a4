import { dialogs } from '../dialogs';
import type { ReviewPrompt } from './types';

/** Only a simulation, because browsers have no app store. */
export const reviewPrompt: ReviewPrompt = {
  isAvailable: async () => true,
  request: async () =>
    dialogs.alert(
      'App bewerten',
      'Auf dem Telefon fragt hier der App-Store nach einer Bewertung.',
      [{ text: 'Schließen', style: 'cancel' }],
      { cancelable: true },
    ),
};
