import { SERVICES_URL } from '@/config/buildSettings';
import { connectivity } from '@/platform/connectivity';
import type { ConnectivityOptions } from '@/platform/connectivity/types';

const netInfoConfig: ConnectivityOptions = {
  reachabilityUrl: `${SERVICES_URL}/ContentDeliveryServicev2/getVersion`,
  reachabilityTest: async ({ status }) => status === 200,
  reachabilityShortTimeout: 3_000,
  reachabilityLongTimeout: 60_000,
  reachabilityRequestTimeout: 15_000,
};

/** Tells the device how to find out whether the internet is reachable. */
export const initializeNetInfo = (): void => connectivity.configure(netInfoConfig);
