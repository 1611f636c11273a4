/*
 * Reports playback of audio and video. The playback and seek calls go straight to the bridge with
 * the product parameters merged in and, unlike events, aren't cleaned of empty values. Only the
 * jumpmark click is an ordinary event.
 */
import { type EventRecord, getBridge } from './bridge';
import { getProductParametersPiano, sendEventPiano } from './core';

/**
 * The list serves both as the type and as the filter at run time, so a new field is added here
 * alone.
 */
const avFields = [
  'av_content_duration',
  'av_position',
  'av_duration',
  'av_content',
  'av_show',
  'av_content_id',
  'av_content_type',
  'av_player',
  'av_broadcasting_type',
  'av_previous_event',
  'av_previous_position',
  'av_content_url',
] as const;

type AVProperties = Partial<Record<(typeof avFields)[number], unknown>>;

/**
 * Fields that the record lacks are still present in the result, with the value undefined.
 */
export const buildAVPropertiesPiano = (record: EventRecord): AVProperties =>
  Object.fromEntries(avFields.map((field) => [field, record[field]]));

export const createAVMediaPiano = (properties?: AVProperties): void => {
  const bridge = getBridge();
  // The instance is created before its properties are set, and also when there are none.
  bridge?.createMediaInstance(properties?.av_content_id as string | undefined);
  if (properties) bridge?.setMediaProps(properties);
};

/**
 * `mediaSeek` isn't among these, because it takes two positions.
 */
type CursorCall =
  | 'mediaPlaybackStart'
  | 'mediaPlaybackPause'
  | 'mediaPlaybackResumed'
  | 'mediaPlaybackStop'
  | 'mediaSeekStart';

/**
 * The caller's properties win over product parameters of the same name.
 */
const withProduct = (properties: EventRecord): EventRecord => ({
  ...getProductParametersPiano(),
  ...properties,
});

/**
 * Looks up the bridge at each call, so the functions below can be created before a bridge is set.
 */
const createMediaCall =
  (name: CursorCall) =>
  (cursor: number, properties: EventRecord): void =>
    getBridge()?.[name](cursor, withProduct(properties));

export const trackPlaybackStart = createMediaCall('mediaPlaybackStart');
export const trackPlaybackPaused = createMediaCall('mediaPlaybackPause');
export const trackPlaybackResumed = createMediaCall('mediaPlaybackResumed');
export const trackPlaybackStop = createMediaCall('mediaPlaybackStop');
export const trackPlaybackSeekStart = createMediaCall('mediaSeekStart');

export const trackPlaybackSeek = (from: number, to: number, properties: EventRecord): void =>
  getBridge()?.mediaSeek(from, to, withProduct(properties));

/** Reports that the listener pressed a time in the audio's show notes. */
export const trackJumpmarkClick = (
  fields: AVProperties,
  label: string,
  source = 'Shownotes',
): void =>
  sendEventPiano('av.jumpmark', {
    ...withProduct(fields),
    av_jumpmark: label,
    av_interaction_source: source,
  });
