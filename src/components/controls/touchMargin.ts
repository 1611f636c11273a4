import { Platform, type TouchableOpacityProps } from 'react-native';

/**
 * Lets a finger press a small button a little beside it. Browsers don't know `hitSlop`: there the
 * page's own style enlarges the marked buttons.
 */
export const touchMargin = (hitSlop: TouchableOpacityProps['hitSlop']): object =>
  Platform.OS === 'web' ? { dataSet: { small: '' } } : { hitSlop };
