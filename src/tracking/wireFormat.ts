/*
 * Connects the toolkit's analytics calls to the platform's analytics client: each call becomes one
 * record with a name and data. Events go through the local `send`, which asks for consent each
 * time, while the start call hands the same check to the client.
 */
import { type AnalyticsBridge, type EventRecord } from '@radio/toolkit';
import { getHTTPS } from '@/api/https';
import { SERVICES_URL } from '@/config/buildSettings';
import { analyticsClient } from '@/platform/analyticsClient';

/**
 * Text without either prefix comes back unchanged; a path or a slash at the end is kept.
 */
export const withoutScheme = (address: string): string =>
  address.replace('https://', '').replace('http://', '');

export const SERVICES_HOST = withoutScheme(SERVICES_URL);

/**
 * `host` must come without a scheme, because one is put in front here before `getHTTPS` gets the
 * address.
 */
const getCollectionUrl = (host: string): string => getHTTPS(`http://${host}/analytics/events`);

/** Sends the toolkit's analytics calls as named records. */
export const createAnalyticsBridge = (isAllowed: () => boolean): AnalyticsBridge => {
  // A refused event is dropped, not kept for later.
  const send = (name: string, data: EventRecord): void => {
    // All events pass through here, so nothing is sent without the listener's consent.
    if (isAllowed()) analyticsClient.send([{ name, data }]);
  };
  // For calls with a single playback position. The properties are spread last, so a `cursor` among
  // them would win.
  const createCursorCall =
    (name: string) =>
    (cursor: number, properties: EventRecord): void =>
      send(name, { cursor, ...properties });

  return {
    initPiano: ({ site, collectDomain }) =>
      analyticsClient.start({
        url: getCollectionUrl(collectDomain),
        site,
        collectDomain,
        isWanted: isAllowed,
      }),
    sendEvent: send,
    createMediaInstance: (contentId) => send('createMediaInstance', { contentId }),
    setMediaProps: (properties) => send('setMediaProps', properties),
    mediaPlaybackStart: createCursorCall('mediaPlaybackStart'),
    mediaPlaybackPause: createCursorCall('mediaPlaybackPause'),
    mediaPlaybackResumed: createCursorCall('mediaPlaybackResumed'),
    mediaPlaybackStop: createCursorCall('mediaPlaybackStop'),
    mediaSeekStart: createCursorCall('mediaSeekStart'),
    // A seek has two positions and therefore doesn't fit `createCursorCall`.
    mediaSeek: (from, to, properties) => send('mediaSeek', { from, to, ...properties }),
  };
};
