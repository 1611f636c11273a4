import type stations from '../../stations.json';

export type StationKey = keyof typeof stations;

export type EbboEnv = 'dev' | 'stage' | 'live';

/** Always write `process.env.…` in full, or the bundler can't replace it. */
export const station = (process.env.EXPO_PUBLIC_STATION || 'orbela') as StationKey;

/** The theme that the app starts with. */
export const currentTheme: string = station;

/** The zone of programme times and of the dates in usage reports. */
export const timezone = 'Europe/Berlin';

const env = (process.env.EXPO_PUBLIC_ENVIRONMENT || 'live') as EbboEnv;

/** Selects which of the station's configuration documents this build uses. */
export const getGlobalEnv = (): EbboEnv => env;
