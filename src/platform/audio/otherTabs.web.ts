import type { ElementPlayer } from './elementPlayer';

/**
 * Here the players of all tabs tell of their starts, and pause when another does. Old browsers have
 * no channel, and some refuse it to a listener who blocks the site's storage.
 */
export const openChannel = (): BroadcastChannel | undefined => {
  try {
    return new BroadcastChannel('sound');
  } catch {
    return undefined;
  }
};

/**
 * Pauses the player when another tab of the app starts one. Phones do the same with two apps;
 * browsers let both play.
 */
export const shareSound = (player: ElementPlayer): void => {
  const tabs = openChannel();
  if (!tabs) return;
  tabs.onmessage = () => {
    if (player.isWanted()) player.events.emit('remotePause', undefined);
  };
  // Sound that goes on after a stall is no new start: the listener may have gone to another tab.
  let isAnnounced = false;
  player.on('state', ({ state }) => {
    const isPlaying = state === 'playing';
    if (isPlaying && !isAnnounced) tabs.postMessage(state);
    isAnnounced = player.isWanted() && (isPlaying || isAnnounced);
  });
};
