import { openChannel } from './otherTabs';

/**
 * Pauses what another tab of the app plays, through the channel on which tabs tell of their starts.
 * Only the sleep timer needs it, so it loads with that.
 */
export const silenceTabs = (): void => {
  const tabs = openChannel();
  tabs?.postMessage('asleep');
  tabs?.close();
};
