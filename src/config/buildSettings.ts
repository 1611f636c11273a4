/**
 * Settings that are fixed when the app is built. Addresses and keys come from the build's
 * environment, so that none of them stands in the repository.
 */
const pageOrigin = (globalThis as { location?: { origin?: string } }).location?.origin;

/** Where the station services answer, without a trailing slash. */
export const SERVICES_URL: string =
  process.env.EXPO_PUBLIC_SERVICES_URL ||
  (pageOrigin?.startsWith('http') ? pageOrigin : 'http://localhost:8080');

/** Crash-report address with its key; without one the built-in reporting stays off. */
export const CRASH_REPORT_DSN: string = process.env.EXPO_PUBLIC_CRASH_REPORT_DSN ?? '';

/** Identifies the app to the listener-submissions service. */
export const SUBMISSIONS_APP_ID: string = process.env.EXPO_PUBLIC_SUBMISSIONS_APP_ID ?? '';
