/**
 * Settings that are fixed when the app is built. Addresses and keys come from the build's
 * environment, so that none of them stands in the repository.
 */
const pageOrigin = (globalThis as { location?: { origin?: string } }).location?.origin;

/** Where the station services answer, without a trailing slash. */
export const SERVICES_URL: string =
  process.env.EXPO_PUBLIC_SERVICES_URL ||
  (pageOrigin?.startsWith('http') ? pageOrigin : 'http://localhost:8080');

/** Test copies of the stations' configuration documents, one folder per environment. */
export const CONFIG_MIRROR_URL: string =
  process.env.EXPO_PUBLIC_CONFIG_MIRROR_URL || `${SERVICES_URL}/configuration-mirror`;

/** Crash-report address with its key; without one the built-in reporting stays off. */
export const CRASH_REPORT_DSN: string = process.env.EXPO_PUBLIC_CRASH_REPORT_DSN ?? '';

/** Identifies the app to the listener-submissions service. */
export const SUBMISSIONS_APP_ID: string = process.env.EXPO_PUBLIC_SUBMISSIONS_APP_ID ?? '';

/** The maker's own web sites: usage reports tell their pages from foreign ones. */
export const INTERNAL_HOSTS: readonly string[] = (
  process.env.EXPO_PUBLIC_INTERNAL_HOSTS || 'funkhaus.example,mediathek.example,podcast.example'
).split(',');

/** Stands in for every picture that neither a document nor the configuration names. */
export const FALLBACK_IMAGE_URL: string =
  process.env.EXPO_PUBLIC_FALLBACK_IMAGE_URL || `${SERVICES_URL}/pictures/station/%%FORMAT%%`;

/** Draws a picture for tracks that come without one; a size and a text are put behind it. */
export const PLACEHOLDER_IMAGE_URL: string =
  process.env.EXPO_PUBLIC_PLACEHOLDER_IMAGE_URL || `${SERVICES_URL}/pictures/placeholder`;

/** Shown before a video that has no preview picture. */
export const VIDEO_POSTER_URL: string =
  process.env.EXPO_PUBLIC_VIDEO_POSTER_URL || FALLBACK_IMAGE_URL;
