import { tabs } from './otherTabs';

/** Pauses what another tab of the app plays, because this one falls asleep or plays now. */
export const silenceTabs = (reason: 'asleep' | 'playing'): void => tabs?.postMessage(reason);
