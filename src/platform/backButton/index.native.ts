import { BackHandler } from 'react-native';
import type { BackButton } from './types';

export const backButton: BackButton = {
  subscribe: (listener) => BackHandler.addEventListener('hardwareBackPress', listener),
};
