import { isRecord } from '@radio/toolkit';

/**
 * What a stored state must hold beyond the kinds that each slice begins with. A rule asks only for
 * what a screen can't do without: whatever breaks it is dropped.
 */
type Rule = (value: unknown) => boolean;

const text: Rule = (value) => typeof value === 'string';
const number: Rule = (value) => typeof value === 'number';
const flag: Rule = (value) => typeof value === 'boolean';
const id: Rule = (value) => text(value) || number(value);
const pair: Rule = (value) => Array.isArray(value) && value.length === 2 && value.every(number);

const optional =
  (rule: Rule): Rule =>
  (value) =>
    value == null || rule(value);

const holds =
  (fields: Record<string, Rule>): Rule =>
  (value) =>
    isRecord(value) && Object.entries(fields).every(([name, rule]) => rule(value[name]));

const route = holds({ lat: pair, lon: pair, from: text, to: text });

/** Fields that begin empty. */
export const fieldRules: Partial<Record<string, Rule>> = {
  'playerHistory.lastPlayedTrack.uuid': text,
  'quassl.quasslUserData': isRecord,
  'quassl.salt': text,
  'stationStreams.selectedStreamUuid': text,
  'videoPlayerRegistry.headless.source': holds({ uri: text }),
  'trafficWeatherModule.traffic.area': (area) =>
    route(area) || (isRecord(area) && Object.keys(area).length === 0),
};

/** The entries of lists and of records whose keys are no fields. */
export const entryRules: Partial<Record<string, Rule>> = {
  appSettings: holds({ active: flag }),
  'favorites.favoriteAudioUuids': text,
  'favorites.favoriteSendungenUuids': text,
  'favorites.offlineAudios': holds({ item: isRecord, meta: isRecord }),
  'featureConfigurationLocal.features': flag,
  'globalSettings.onboardingSlides': isRecord,
  'messengerProfile.profileItems': text,
  'playerHistory.items': holds({
    id: text,
    item: optional(isRecord),
    progress: number,
    position: number,
    duration: number,
  }),
  'quassl.messages': holds({ _id: id, user: isRecord }),
  'subscriptions.lastModifiedCache': holds({ uuid: text }),
  'subscriptions.undroppedSendungen': text,
  'subscriptions.updatedSendungen': text,
  'trafficWeatherModule.weather.cities': holds({ region: text, locationId: id }),
  'videoPlayerRegistry.instances': isRecord,
};

/** Slices with checks of their own: here only the kinds of their fields count. */
export const CHECKED_ELSEWHERE: readonly string[] = ['ebboConfig'];

/** Tell the entries of two lists apart. */
export const ID_FIELDS = ['id', '_id', 'uuid', 'locationId'] as const;

export const NEWEST_FIRST: readonly string[] = ['playerHistory.items', 'quassl.messages'];

/** What the running app works with: an older state that comes late must not take it away. */
export const NEVER_MERGED: readonly string[] = ['ebboConfig', 'videoPlayerRegistry'];
