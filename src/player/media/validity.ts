import { type CDSDocument } from '@/api/model';
import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';
import { audioIsValid } from '@/player/track';
import { videoIsValid } from './videoData';

/** A hook, because an audio or video may expire while it is on screen. */
export const useAudioIsValid = (item: CDSDocument): boolean =>
  useObservableValue(clock, () => audioIsValid(item));

export const useVideoIsValid = (item: CDSDocument): boolean =>
  useObservableValue(clock, () => videoIsValid(item));
