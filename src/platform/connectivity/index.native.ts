/*
 * Passes the library's network state on to the app's listeners through an emitter of its own, so
 * they outlast a new configuration. Each report goes through `publish`, which also keeps it for
 * later subscribers.
 */
import {
  addEventListener,
  configure,
  fetch,
  type NetInfoState,
} from '@react-native-community/netinfo';
import { Emitter } from '../shared/emitter';
import type { ConnectionState, Connectivity } from './types';

const toState = ({ type, isConnected, isInternetReachable }: NetInfoState): ConnectionState => ({
  type: type === 'wimax' ? 'cellular' : type,
  isConnected,
  isInternetReachable,
});

const changes = new Emitter<{ change: ConnectionState }>();
let latest: ConnectionState | undefined;

const publish = (state: NetInfoState): void => {
  latest = toState(state);
  changes.emit('change', latest);
};

export const connectivity: Connectivity = {
  configure: (options) => {
    configure(options);
    // The library has dropped its listeners; the app's own are kept here.
    addEventListener(publish);
  },
  // Only answers the caller; `latest` and the subscribers stay untouched.
  fetch: async () => toState(await fetch()),
  subscribe: (listener) => {
    // Called before `subscribe` returns, and skipped until a first report exists.
    if (latest) listener(latest);
    return changes.on('change', listener);
  },
};
