import {
  addEventListener,
  configure,
  fetch,
  type NetInfoState,
} from '@react-native-community/netinfo';
import type { ConnectionState, Connectivity } from './types';

const toState = ({ type, isConnected, isInternetReachable }: NetInfoState): ConnectionState => ({
  type: type === 'wimax' ? 'cellular' : type,
  isConnected,
  isInternetReachable,
});

export const connectivity: Connectivity = {
  configure,
  fetch: async () => toState(await fetch()),
  subscribe: (listener) => ({ remove: addEventListener((state) => listener(toState(state))) }),
};
