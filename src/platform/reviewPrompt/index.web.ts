import { dialogs } from '../dialogs';
import type { ReviewPrompt } from './types';

/** Marked as a stand-in: browsers have no store. */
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
