import { type CDSDocument } from '@/api/model';
import { clock } from '@/signals/clock';
import { useSubject } from '@/signals/useSubject';
import { audioIsValid } from './track';
import { videoIsValid } from './videoData';

/** The answers change while the document is on screen: its time may end there. */
export const useAudioIsValid = (item: CDSDocument): boolean =>
  useSubject(clock, () => audioIsValid(item));

export const useVideoIsValid = (item: CDSDocument): boolean =>
  useSubject(clock, () => videoIsValid(item));
