import { isRecord } from '@radio/toolkit';
import { cleanDocument } from '@/api/cleanDocument';

type Fields = Record<string, unknown>;

/** A stored state of any version: it is only certain that its slices are records. */
export type StoredTree = Record<string, Fields | undefined>;

const toRecord = (value: unknown): Fields => (isRecord(value) ? value : {});

/** Older versions stored switches as `{toggleState}`. */
export const migrateStoredAppSettings = (tree: StoredTree | undefined): StoredTree => {
  if (!tree) return { appSettings: {} };
  const settings = Object.entries(tree.appSettings ?? {}).map(([id, setting]) => [
    id,
    isRecord(setting) && typeof setting.toggleState === 'boolean'
      ? { active: setting.toggleState }
      : setting,
  ]);
  return { ...tree, appSettings: Object.fromEntries(settings) as Fields };
};

const toOfflineEntry = (audio: Fields) => {
  const { offlinePathAudio, offlinePathArtwork, offlinePathArtworkTeaserAufmacher } = audio;
  return {
    item: audio,
    meta: {
      offlinePathAudio,
      offlinePathArtwork,
      offlinePathArtworkTeaserAufmacher,
      downloadSize: audio.downloadSize,
    },
  };
};

/** Older versions stored favourites as whole documents, and downloads as documents with a size. */
export const migrateFavorites = (tree: StoredTree): StoredTree => {
  const audios = toRecord(tree.favorites?.audios);
  const programs = toRecord(tree.favorites?.programs);
  if (Object.keys(audios).length === 0 && Object.keys(programs).length === 0) return tree;

  const downloaded = Object.entries(audios).flatMap(([uuid, audio]) =>
    isRecord(audio) && audio.downloadSize
      ? [[typeof audio.uuid === 'string' ? audio.uuid : uuid, toOfflineEntry(audio)]]
      : [],
  );
  return {
    ...tree,
    favorites: {
      ...tree.favorites,
      audios: {},
      programs: {},
      favoriteAudioUuids: Object.keys(audios),
      favoriteSendungenUuids: Object.keys(programs),
      offlineAudios: Object.fromEntries(downloaded) as Fields,
    },
  };
};

/** The streams come from the radio interface at every start; a stored list is out of date. */
const dropStoredStreams = (tree: StoredTree): StoredTree =>
  tree.stationStreams ? { ...tree, stationStreams: { ...tree.stationStreams, streams: [] } } : tree;

/** States from before version numbers; they are recognised by their structure at every start. */
const migrateUnnumbered = (tree: StoredTree): StoredTree =>
  migrateFavorites(migrateStoredAppSettings(dropStoredStreams(tree)));

const cleanItem = (entry: unknown): unknown =>
  isRecord(entry) && entry.item ? { ...entry, item: cleanDocument(entry.item) } : entry;

const cleanItems = (entries: unknown): unknown => {
  if (Array.isArray(entries)) return entries.map(cleanItem);
  if (!isRecord(entries)) return entries;
  return Object.fromEntries(Object.entries(entries).map(([id, entry]) => [id, cleanItem(entry)]));
};

const cleanField = (slice: Fields | undefined, name: string): Fields | undefined =>
  slice && name in slice ? { ...slice, [name]: cleanItems(slice[name]) } : slice;

/**
 * Older versions stored documents as the service had sent them: with null for missing fields, and
 * with escaped characters in titles.
 */
const cleanStoredDocuments = (tree: StoredTree): StoredTree => ({
  ...tree,
  favorites: cleanField(tree.favorites, 'offlineAudios'),
  playerHistory: cleanField(tree.playerHistory, 'items'),
});

type Migrations = Readonly<Record<number, (tree: StoredTree) => StoredTree>>;

/**
 * When a slice's structure changes, add the next number here, with a function that converts the
 * previous structure. Never change a released migration. In a stored tree it is only certain that
 * the slices are records.
 *
 * The previous version may still read and write the new structure: after a release was withdrawn, or
 * in a browser tab that is still open. It keeps unknown fields, but drops unknown slices and entries
 * of another type. Its state then gets the migration once more. So give new data a new field in one
 * of today's slices.
 */
const migrations: Migrations = { 2: cleanStoredDocuments };

const newestOf = (steps: Migrations): number => Math.max(0, ...Object.keys(steps).map(Number));

/** Written into every stored state. */
export const STORED_VERSION = newestOf(migrations);

const versionOf = ({ _persist }: StoredTree): number =>
  typeof _persist?.version === 'number' ? _persist.version : 0;

/** Converts a stored tree of any version to the current one; reports and skips failing steps. */
export const migrate = (
  stored: StoredTree,
  onBroken: (step: string) => void,
  steps: Migrations = migrations,
): StoredTree => {
  let tree = migrateUnnumbered(stored);
  for (let number = versionOf(stored) + 1; number <= newestOf(steps); number += 1) {
    try {
      tree = steps[number]?.(tree) ?? tree;
    } catch {
      onBroken(`migration ${number}`);
    }
  }
  return tree;
};
