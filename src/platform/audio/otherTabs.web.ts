import type { ElementPlayer } from './elementPlayer';
import { onSilenced, silenceTabs } from './silenceTabs';

/**
 * Pauses the player when another tab of the app starts one. Phones do the same with two apps;
 * browsers let both play.
 */
export const shareSound = (player: ElementPlayer): void => {
  onSilenced((reason) => {
    player.events.emit('otherTab', { isAsleep: reason === 'asleep' });
    if (player.isWanted()) player.events.emit('remotePause', undefined);
  });
  // Sound that goes on after a stall is no new start: the listener may have gone to another tab.
  let isAnnounced = false;
  player.on('state', ({ state }) => {
    const isPlaying = state === 'playing';
    if (isPlaying && !isAnnounced) silenceTabs('playing');
    isAnnounced = player.isWanted() && (isPlaying || isAnnounced);
  });
};
