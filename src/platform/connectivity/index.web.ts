import { appState } from '../appState';
import { Emitter } from '../shared/emitter';
import { simulated, simulation } from '../shared/simulation';
import { createProbe } from './probe';
import type { ConnectionState, ConnectionType, Connectivity } from './types';

const KNOWN: readonly string[] = ['wifi', 'cellular', 'ethernet', 'bluetooth', 'other', 'none'];

const realType = (): ConnectionType => {
  const { connection } = navigator as { connection?: { type?: string } };
  const type = connection?.type ?? '';
  // Desktop browsers don't report the type, and computers rarely use a mobile network.
  return KNOWN.includes(type) ? (type as ConnectionType) : 'wifi';
};

const changes = new Emitter<{ change: ConnectionState }>();

const isOnline = (): boolean => simulated.connection() !== 'none' && navigator.onLine !== false;

const probe = createProbe({
  isOnline,
  onChange: () => publish(),
});

const current = (): ConnectionState => {
  const online = isOnline();
  return {
    type: online ? (simulated.connection() ?? realType()) : 'none',
    isConnected: online,
    isInternetReachable: online ? probe.result() : false,
  };
};

let last = '';

const publish = (): void => {
  const state = current();
  const text = JSON.stringify(state);
  if (text !== last) {
    last = text;
    changes.emit('change', state);
  }
};

const onNetworkChange = (): void => {
  probe.restart();
  publish();
};

simulation.on('connection', onNetworkChange);
globalThis.addEventListener?.('online', onNetworkChange);
globalThis.addEventListener?.('offline', onNetworkChange);
// After a sleep the network often needs some seconds, and the next regular probe may be far off.
appState.subscribe((state) => (state === 'active' ? probe.ask() : undefined));

export const connectivity: Connectivity = {
  configure: (options) => {
    probe.configure(options);
    publish();
  },
  fetch: async () => {
    // Something has often just failed, and the next regular probe may be a minute off. The answer
    // doesn't wait for it: it can take 15 seconds, and the listener may be waiting after a tap.
    probe.askOnce();
    return current();
  },
  subscribe: (listener) => {
    const subscription = changes.on('change', listener);
    let open = true;
    queueMicrotask(() => {
      if (open) {
        listener(current());
      }
    });
    return {
      remove: () => {
        open = false;
        subscription.remove();
      },
    };
  },
};
