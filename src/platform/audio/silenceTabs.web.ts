import { tabs } from './otherTabs';

/** Pauses what another tab of the app plays. */
export const silenceTabs = (): void => tabs?.postMessage('asleep');
