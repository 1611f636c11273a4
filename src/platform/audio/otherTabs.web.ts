import type { ElementPlayer } from './elementPlayer';

/** Old browsers have no channel, and some refuse it to a listener who blocks the site's storage. */
const openChannel = (): BroadcastChannel | undefined => {
  try {
    return new BroadcastChannel('sound');
  } catch {
    return undefined;
  }
};

/**
 * Here the players of all tabs tell of their starts, and pause when another tab does. A channel
 * doesn't hear itself, so a tab must have only one: what plays in the same tab is up to the app.
 */
export const tabs = openChannel();

/**
 * Pauses the player when another tab of the app starts one. Phones do the same with two apps;
 * browsers let both play.
 */
export const shareSound = (player: ElementPlayer): void => {
  tabs?.addEventListener('message', ({ data }) => {
    player.events.emit('otherTab', { isAsleep: data === 'asleep' });
    if (player.isWanted()) player.events.emit('remotePause', undefined);
  });
  // Sound that goes on after a stall is no new start: the listener may have gone to another tab.
  let isAnnounced = false;
  player.on('state', ({ state }) => {
    const isPlaying = state === 'playing';
    if (isPlaying && !isAnnounced) tabs?.postMessage(state);
    isAnnounced = player.isWanted() && (isPlaying || isAnnounced);
  });
};
