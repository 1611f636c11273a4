import { animateMaxiPlayerUp } from '@/components/player/maxiPlayerMotion';
import { tellAndReport } from '@/config/userMessages';
import { type SharedValue } from '@/platform/motion/types';
import { showTrack, togglePlay } from '@/player/playing/facade';
import { isLastWish } from '@/player/playing/playRequest';
import { refuseStart } from '@/player/playing/startRule';
import { CurrentTrackObservable, isWanted } from '@/player/subjects';
import { watchPage } from '@/signals/navigation';
import { trackClick } from '@/tracking/events';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { type LiveReport } from './liveReports';

const countClick = (click: string, clickChapter2: string): void =>
  trackClick(
    { click, clickChapter1: 'Netcast', clickChapter2, clickTarget: 'Netcast-Stream' },
    TRACKING_SCREEN_NAMES.DISCOVER_SCREEN,
  );

/** Plays or pauses a report; true when it was started. */
export const toggleReport = async ({ label, track }: LiveReport): Promise<boolean> => {
  countClick(label, 'av start');
  const isOn = isWanted(track.id);
  if (refuseStart(track)) return false;
  try {
    // The player changes the object that it gets, so it gets a copy.
    await togglePlay({ ...track });
    return !isOn;
  } catch (error) {
    tellAndReport(error, { topic: 'withPlayOnDemand:play' });
    return false;
  }
};

/** The conferences of all match days share an id. */
const isShown = ({ id, title }: LiveReport['track']): boolean => {
  const shown = CurrentTrackObservable.value;
  return shown?.id === id && shown.title === title;
};

/** Opens the full player with a report. If it is already the current track, playback continues. */
export const openReport = async (
  { label, track }: LiveReport,
  modalValueRef: SharedValue<number>,
): Promise<void> => {
  countClick(label, 'Maxi-Player');
  const isSamePage = watchPage();
  const showing = isShown(track) ? undefined : showTrack({ ...track });
  // A cast device first ends what it plays. By then the listener may have gone on.
  if ((await isLastWish(showing)) && isSamePage()) animateMaxiPlayerUp(modalValueRef);
};
