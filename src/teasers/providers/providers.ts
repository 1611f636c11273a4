import { type ComponentType } from 'react';
import { type ProviderKey } from '@/teasers/dispatch';
import { MediaTypeAudioLiveProvider } from './MediaTypeAudioLiveProvider';
import { MediaTypeAudioProvider } from './MediaTypeAudioProvider';
import { MediaTypeTemporaryStreamProvider } from './MediaTypeTemporaryStreamProvider';
import { type MediaTypeProviderProps } from '@/teasers/types';

/** Kinds of content without an entry are left out of the lists. */
export const providers: Partial<Record<ProviderKey, ComponentType<MediaTypeProviderProps>>> = {
  audio: MediaTypeAudioProvider,
  audioLive: MediaTypeAudioLiveProvider,
  temporaryStream: MediaTypeTemporaryStreamProvider,
};
