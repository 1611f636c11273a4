import { type MediaSource, type MediaType } from '@/platform/mediaPicker/types';

/** A photo or video that is sent to the studio. */
export type PickedMedia = {
  /** The content of a photo; empty for videos. */
  base64: string;
  type: MediaType;
  from: MediaSource;
  path: string;
};
