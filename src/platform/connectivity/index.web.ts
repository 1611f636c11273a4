import { Emitter } from '../shared/emitter';
import { simulated, simulation } from '../shared/simulation';
import { createProbe } from './probe';
import type { ConnectionState, ConnectionType, Connectivity } from './types';

const KNOWN: readonly string[] = ['wifi', 'cellular', 'ethernet', 'bluetooth', 'other', 'none'];

const realType = (): ConnectionType => {
  const { connection } = navigator as { connection?: { type?: string } };
  const type = connection?.type ?? '';
  // Desktop browsers don't tell; those machines are seldom on a mobile plan.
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

export const connectivity: Connectivity = {
  configure: (options) => {
    probe.configure(options);
    publish();
  },
  // Never waits for a probe: it may take 15 seconds, and callers hold a tap in their hands.
  fetch: async () => current(),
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
