import { type MediaSource, type MediaType } from '@/platform/mediaPicker/types';

/** A photo or film on its way to the studio. */
export type PickedMedia = {
  /** Its content; empty for films. */
  base64: string;
  type: MediaType;
  from: MediaSource;
  path: string;
};
