/**
 * Pauses what another tab of the app plays, through the channel on which tabs tell of their starts.
 * Only the sleep timer needs it, so it loads with that.
 */
export const silenceTabs = (): void => {
  try {
    const tabs = new BroadcastChannel('sound');
    tabs.postMessage('asleep');
    tabs.close();
  } catch {
    // Some browsers refuse the channel; then the other tab plays on.
  }
};
