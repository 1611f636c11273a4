/*
 * Loads the traffic messages of a region or of an area and shapes them into one result with a time
 * and connection flags. Replies pass from `fetchData` through the failure checks to the
 * transforms. `fetchTrafficAudio` makes no request, and derives playlist entries from streets that
 * were already loaded.
 */
import { buildTrafficPersonalizedUrl, buildTrafficUrls } from './addresses';
import { getService } from './defaultConfig';
import { fetchData, isFailure } from './fetchData';
import { isJam } from './jams';
import { transformTrafficDefaultData, transformTrafficPersonalData } from './streets';
import {
  type PlaylistEntry,
  type TrafficBox,
  type TrafficConfig,
  type TrafficResult,
  type TrafficStreet,
} from './types';

/** "9:05 Uhr" */
export const getTime = (): string => {
  // Uses the local time zone. Only the minutes are padded.
  const now = new Date();
  return `${now.getHours()}:${String(now.getMinutes()).padStart(2, '0')} Uhr`;
};

const complete = { isConnected: true, noContent: false };
const failed = (): TrafficResult => ({ error: true, timestamp: getTime() });

export const fetchTraffic = async (config?: TrafficConfig): Promise<TrafficResult> => {
  const urls = buildTrafficUrls(config);
  const byState = await fetchData(urls.byState);
  if (isFailure(byState)) {
    const { error, noContent } = byState;
    // A 204 gives `isConnected: true` with `noContent: true`, a 500 gives false for both. `error`
    // is true either way.
    return { error: true, noContent, isConnected: !error, timestamp: getTime() };
  }
  const roadBlocks = await fetchData(urls.roadBlocks);
  // `fetchData` returns thrown errors as values, which `isFailure` doesn't recognise. The list
  // check covers failure records as well.
  if (byState instanceof Error || !Array.isArray(roadBlocks)) return failed();
  const countInState = await fetchData(urls.countInState);
  try {
    const data = transformTrafficDefaultData(byState, countInState, roadBlocks);
    return { ...data, ...complete, timestamp: getTime() };
  } catch {
    // The transform throws if a reply has the wrong shape, for instance no list of streets.
    return failed();
  }
};

export const fetchTrafficPersonalized = async (
  area: TrafficBox,
  config?: TrafficConfig,
): Promise<TrafficResult> => {
  const reply = await fetchData(buildTrafficPersonalizedUrl(area, config));
  if (isFailure(reply)) return { noContent: reply.noContent, timestamp: getTime() };
  // Also catches an error that `fetchData` returned, such as a timeout.
  if (!Array.isArray(reply)) return failed();
  return { ...transformTrafficPersonalData(reply), ...complete, timestamp: getTime() };
};

/** The audio reports of all traffic jams, in the order of the streets. */
export const fetchTrafficAudio =
  (streets: readonly TrafficStreet[] = [], config?: TrafficConfig) =>
  (): PlaylistEntry[] => {
    const { url } = getService('trafficAudioFiles', config);
    return streets.flatMap(({ name: title, messages }) =>
      messages.filter(isJam).map((message) => {
        // Message 17 in version 3 is found at "17_3.mp3".
        const id = `${message.id}_${message.version}`;
        return { url: `${url}${id}.mp3`, id, title, artist: 'QRX' };
      }),
    );
  };
