/*
 * Maps the key of a card to the component that draws it. The components all take the same props,
 * so a caller can look one up and draw it without knowing its kind.
 */
import { type ComponentType } from 'react';
import { type ProviderKey } from '@/teasers/dispatch';
import { MediaTypeAudioLiveProvider } from './MediaTypeAudioLiveProvider';
import { MediaTypeAudioProvider } from './MediaTypeAudioProvider';
import { MediaTypeIncludeProvider } from './MediaTypeIncludeProvider';
import { MediaTypeLabeledFilterProvider } from './MediaTypeLabeledFilterProvider';
import { MediaTypeLinkProvider } from './MediaTypeLinkProvider';
import { MediaTypeStoriesProvider } from './MediaTypeStoriesProvider';
import { MediaTypeTemporaryStreamProvider } from './MediaTypeTemporaryStreamProvider';
import { MediaTypeUebersichtProvider } from './MediaTypeUebersichtProvider';
import { MediaTypeVideoLiveProvider } from './MediaTypeVideoLiveProvider';
import { MediaTypeVideoProvider } from './MediaTypeVideoProvider';
import { type MediaTypeProviderProps } from '@/teasers/types';

/**
 * These two keys have no entry in the table, so code holding a full provider key must deal with
 * them before it looks up a card.
 */
type CardKey = Exclude<ProviderKey, 'base' | 'includeNetcast'>;

/**
 * The record type demands an entry for each remaining key: a new provider key fails the type check
 * here until it gets a component or is excluded above. Readonly keeps the entries from being
 * reassigned in typed code.
 */
export const providers: Readonly<Record<CardKey, ComponentType<MediaTypeProviderProps>>> = {
  audio: MediaTypeAudioProvider,
  audioLive: MediaTypeAudioLiveProvider,
  temporaryStream: MediaTypeTemporaryStreamProvider,
  labeledFilter: MediaTypeLabeledFilterProvider,
  uebersicht: MediaTypeUebersichtProvider,
  link: MediaTypeLinkProvider,
  include: MediaTypeIncludeProvider,
  stories: MediaTypeStoriesProvider,
  video: MediaTypeVideoProvider,
  videoLive: MediaTypeVideoLiveProvider,
};
