/** What is fixed when the app is built. `process.env.…` is written out, or the bundler can't fill it in. */
export type StationKey =
  | 'orbela'
  | 'vivanto'
  | 'qrx2'
  | 'qrx3'
  | 'qrx4'
  | 'qrx5'
  /** The demonstration build. */
  | 'devazevu';

export type EbboEnv = 'dev' | 'stage' | 'live';

export const station = (process.env.EXPO_PUBLIC_STATION || 'orbela') as StationKey;

/** The theme that the app starts with. */
export const currentTheme: string = station;

/** The zone of programme times and of the dates in usage reports. */
export const timezone = 'Europe/Berlin';

const env = (process.env.EXPO_PUBLIC_ENVIRONMENT || 'live') as EbboEnv;

/** Which of the station's configuration documents this build follows. */
export const getGlobalEnv = (): EbboEnv => env;
