import { Platform } from 'react-native';

/**
 * For the tabs in a row: in a browser, Tab stops only at the chosen one, and the arrow keys lead to
 * the others. Otherwise a listener would pass up to thirteen days before each list.
 */
export const reachTab = (isChosen: boolean): object | null =>
  Platform.OS === 'web' ? { tabIndex: isChosen ? 0 : -1 } : null;
