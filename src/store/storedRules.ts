import { isRecord } from '@radio/toolkit';

/**
 * Checks for stored values, in addition to the types of each slice's initial state. Invalid values
 * are dropped, so a rule checks only what a screen can't work without.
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

const listOf =
  (rule: Rule): Rule =>
  (value) =>
    Array.isArray(value) && value.every(rule);

const document = holds({
  title: optional(text),
  audioTitle: optional(text),
  programmeName: optional(text),
});

const message = holds({
  _id: id,
  user: holds({ name: optional(text), avatar: optional(text) }),
  text: optional(text),
  secondaryText: optional(text),
  fileType: optional(text),
  image: optional(text),
  replyOptions: optional(listOf(holds({ text: optional(text) }))),
});

const route = holds({ lat: pair, lon: pair, from: text, to: text });

/** Fields that are empty in the initial state, which therefore doesn't show their type. */
export const fieldRules: Partial<Record<string, Rule>> = {
  'playerHistory.lastPlayedTrack.uuid': text,
  'quassl.quasslUserData': isRecord,
  'quassl.salt': text,
  'stationStreams.selectedStreamUuid': text,
  'videoPlayerRegistry.headless.source': holds({ uri: text }),
  'trafficWeatherModule.traffic.area': (area) =>
    route(area) || (isRecord(area) && Object.keys(area).length === 0),
};

/** The entries of lists, and of records whose keys are ids. */
export const entryRules: Partial<Record<string, Rule>> = {
  appSettings: holds({ active: flag }),
  'favorites.favoriteAudioUuids': text,
  'favorites.favoriteSendungenUuids': text,
  'favorites.offlineAudios': holds({ item: document, meta: isRecord }),
  'featureConfigurationLocal.features': flag,
  'globalSettings.onboardingSlides': isRecord,
  'messengerProfile.profileItems': text,
  'playerHistory.items': holds({
    id: text,
    item: optional(document),
    progress: number,
    position: number,
    duration: number,
  }),
  'quassl.messages': message,
  'subscriptions.lastModifiedCache': holds({ uuid: text }),
  'subscriptions.undroppedSendungen': text,
  'subscriptions.updatedSendungen': text,
  'trafficWeatherModule.weather.cities': holds({ region: text, locationId: id }),
  'videoPlayerRegistry.instances': isRecord,
};

/** Slices with their own checks; here only the types of their fields are checked. */
export const CHECKED_ELSEWHERE: readonly string[] = ['ebboConfig'];

/** Fields that identify an entry when two lists are merged. */
export const ID_FIELDS = ['id', '_id', 'uuid', 'locationId'] as const;

export const NEWEST_FIRST: readonly string[] = ['playerHistory.items', 'quassl.messages'];

/** Slices in use by the running app; an older state that is read late must not replace them. */
export const NEVER_MERGED: readonly string[] = ['ebboConfig', 'videoPlayerRegistry'];
