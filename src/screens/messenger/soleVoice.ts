import { distinctUntilChanged, filter, map } from 'rxjs';
import { audioPlayer } from '@/platform/audio';
import { silenceTabs } from '@/platform/audio/silenceTabs';
import { getWantedTrack, isCasting, NextTrackIsAwaited$, PlayerState$ } from '@/player/subjects';
import { pause } from '@/player/playing/facade';
import { forgetLostStream } from '@/player/playing/lostStream';
import { pauseTrackPlayer } from '@/player/playing/trackPlayer';

/** Ends the message that is being recorded or played. */
let endCurrent: (() => void) | undefined;

export const endVoice = (): void => {
  const end = endCurrent;
  endCurrent = undefined;
  end?.();
};

/**
 * Call this before recording or playing a message: it pauses the radio, also that of another browser
 * tab, and ends any other message. `end` is called when something else starts. False if that has
 * already happened.
 */
export const beginVoice = async (end: () => void): Promise<boolean> => {
  if (endCurrent !== end) endVoice();
  endCurrent = end;
  silenceTabs('playing');
  // Coming back, it would end the message.
  forgetLostStream();
  if (getWantedTrack() || NextTrackIsAwaited$.value) {
    // `pause` also ends the listening time, but it would silence a cast device, too.
    await (isCasting() ? pauseTrackPlayer() : pause());
  }
  return endCurrent === end;
};

PlayerState$.pipe(
  map(() => getWantedTrack() !== null),
  distinctUntilChanged(),
  filter(Boolean),
).subscribe(endVoice);

audioPlayer.on('otherTab', ({ isAsleep }) => {
  // A sleep timer ends the radio, and nobody's message.
  if (!isAsleep) endVoice();
});
