import { trackClick } from '@/tracking/events';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';

type Choice = { click: string; clickTarget: string; chapter: string };

/** Reports a choice in one of the player's own sheets. */
export const trackPlayerChoice = ({ click, clickTarget, chapter }: Choice): void =>
  trackClick(
    {
      click,
      clickTarget,
      clickChapter1: 'Maxi-Player',
      clickChapter2: chapter,
      clickChapter3: 'Auswahl',
    },
    TRACKING_SCREEN_NAMES.MAXIPLAYER_SCREEN,
  );
