import type { ElementPlayer } from './elementPlayer';

/**
 * Pauses the player when another tab of the app starts one. Phones do the same with two apps;
 * browsers let both play.
 */
export const shareSound = (player: ElementPlayer): void => {
  if (!('BroadcastChannel' in globalThis)) return;
  const tabs = new BroadcastChannel('sound');
  tabs.onmessage = () => {
    if (player.isWanted()) player.events.emit('remotePause', undefined);
  };
  player.on('state', ({ state }) => {
    if (state === 'playing') tabs.postMessage(state);
  });
};
