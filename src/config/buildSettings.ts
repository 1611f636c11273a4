import { station, type StationKey } from './buildConstants';

/**
 * Settings that are fixed when the app is built. Addresses and keys come from the build's
 * environment, so that they aren't stored in the repository.
 */
const pageOrigin = (globalThis as { location?: { origin?: string } }).location?.origin;

/** The address of the station services, without a trailing slash. */
export const SERVICES_URL: string =
  process.env.EXPO_PUBLIC_SERVICES_URL ||
  (pageOrigin?.startsWith('http') ? pageOrigin : 'http://localhost:8080');

/** Test copies of the stations' configuration documents, one folder per environment. */
export const CONFIG_MIRROR_URL: string =
  process.env.EXPO_PUBLIC_CONFIG_MIRROR_URL || `${SERVICES_URL}/configuration-mirror`;

/** Each station's project at the service that collects crash reports. */
const crashReportProjects: Record<StationKey, number> = {
  orbela: 7,
  vivanto: 2,
  qrx2: 3,
  qrx3: 4,
  qrx4: 5,
  qrx5: 6,
  devazevu: 12,
};

const getCrashReportAddress = (): string => {
  const host = process.env.EXPO_PUBLIC_CRASH_REPORT_HOST;
  const key = process.env.EXPO_PUBLIC_CRASH_REPORT_KEY;
  return host && key ? `https://${key}@${host}/${crashReportProjects[station]}` : '';
};

/** The station's own crash-report address; without host and key the built-in reporting is off. */
export const CRASH_REPORT_DSN: string = getCrashReportAddress();

/** Identifies the app to the listener-submissions service. */
export const SUBMISSIONS_APP_ID: string = process.env.EXPO_PUBLIC_SUBMISSIONS_APP_ID ?? '';

/** The name under which the push service knows this app; for most stations it is their key. */
export const PUSH_APP_NAME: string = process.env.EXPO_PUBLIC_PUSH_APP_NAME || station;

/** The publisher's own web sites; usage reports count all others as external. */
export const INTERNAL_HOSTS: readonly string[] = (
  process.env.EXPO_PUBLIC_INTERNAL_HOSTS || 'funkhaus.example,mediathek.example,podcast.example'
).split(',');

/** The publisher's home page, for link cards without an address. */
export const HOME_PAGE_URL: string =
  process.env.EXPO_PUBLIC_HOME_PAGE_URL || `${SERVICES_URL}/website/start`;

/** The live centre of the sports brand, for stations that name no other address. */
export const SPIELBILD_URL: string =
  process.env.EXPO_PUBLIC_SPIELBILD_URL || `${SERVICES_URL}/website/spielbild`;

/** Shown if neither the document nor the configuration has a picture. */
export const FALLBACK_IMAGE_URL: string =
  process.env.EXPO_PUBLIC_FALLBACK_IMAGE_URL || `${SERVICES_URL}/pictures/station/%%FORMAT%%`;

/** Creates pictures for tracks without a cover; a size and a text are appended to the address. */
export const PLACEHOLDER_IMAGE_URL: string =
  process.env.EXPO_PUBLIC_PLACEHOLDER_IMAGE_URL || `${SERVICES_URL}/pictures/placeholder`;

/** Shown before a video that has no preview picture. */
export const VIDEO_POSTER_URL: string =
  process.env.EXPO_PUBLIC_VIDEO_POSTER_URL || FALLBACK_IMAGE_URL;

/** Unlocks the developers' screen; without a password it stays locked. */
export const DEVELOPER_PASSWORD: string = process.env.EXPO_PUBLIC_DEVELOPER_PASSWORD ?? '';
