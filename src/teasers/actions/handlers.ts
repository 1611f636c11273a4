import { type CDSDocument } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { toggleAudioFavorite } from '@/library/savedAudios';
import { toggleSendungFavorite } from '@/library/subscriptions';
import { playTeaser } from '@/player/playing/facade';
import { getNewestRequest } from '@/player/playing/playRequest';
import { refuseStart } from '@/player/playing/startRule';
import { fetchStationStreamsQuery } from '@/player/radio/streams';
import { selectQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { type DocumentFacts } from './documentFacts';
import { pressLiveTeaser } from './livePress';
import { toggleOfflineAudio } from './offlineAudio';
import { openChat } from './openChat';
import { openMessengerAbout } from './openMessenger';

/** What an action needs from the place that offers it. */
export type ActionPlace = {
  openProgramme: (uuid: string) => void;
  /** Title and programme, as they appear in a shared message. */
  getShareTexts: (item: CDSDocument) => [title: string | undefined, programme: string | undefined];
  /** Hides the sheet with the actions; it stays open if an action can't start. */
  hide?: () => void;
};

type ActionHandler = (facts: DocumentFacts, place: ActionPlace) => unknown;

/** Phones can show only one sheet at a time, so the next one waits this long. */
const SHEET_LEAVES_MS = 500;

const openProgramme: ActionHandler = ({ item }, { openProgramme: open, hide }) => {
  if (!item.labeledFilterUuid) return;
  hide?.();
  open(item.labeledFilterUuid);
};

const toggleProgramme: ActionHandler = ({ item }, { hide }) => {
  if (!item.labeledFilterUuid) return undefined;
  hide?.();
  return toggleSendungFavorite(item.labeledFilterUuid);
};

const toggleFavorite: ActionHandler = ({ item }, { hide }) => {
  const toggled = toggleAudioFavorite(item.uuid ?? '');
  hide?.();
  return toggled;
};

const untilSheetHasLeft = (): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, SHEET_LEAVES_MS));

const share: ActionHandler = async ({ item, isVideo }, { getShareTexts, hide }) => {
  const [title, programme] = getShareTexts(item);
  if (hide) {
    if (!item.shareLink || !title) return;
    hide();
    await untilSheetHasLeft();
  }
  shareTeaser(item.shareLink ?? '', title ?? '', programme ?? '', !isVideo);
};

const writeAbout: ActionHandler = async ({ item, isVideo }, { hide }) => {
  hide?.();
  // An unfinished form may open a question, which can only appear when the sheet is gone.
  if (hide && selectQuasslFormContext(store.getState())) await untilSheetHasLeft();
  openMessengerAbout(isVideo ? 'video' : 'audio', item);
};

const write: ActionHandler = () => openChat();

const play: ActionHandler = async ({ item, trackId }, { hide }) => {
  // The sheet stays open, so that the listener can choose another action.
  if (refuseStart({ id: trackId })) return;
  hide?.();
  const request = getNewestRequest();
  const streams = trackId === item.uuid ? [] : await fetchStationStreamsQuery();
  // The listener has started something else meanwhile.
  if (!request.isCurrent()) return;
  const stream = streams.find(({ uuid }) => uuid === item.uuid);
  await (stream ? pressLiveTeaser({ item, stream, trackId }, false) : playTeaser(item));
};

const toggleDownload: ActionHandler = ({ item }, { hide }) => toggleOfflineAudio(item, hide);

/** The function of each action, by its name in the table of actions. */
export const handlers = {
  openProgramme,
  toggleProgramme,
  toggleFavorite,
  share,
  writeAbout,
  write,
  play,
  toggleDownload,
};
export type Handlers = typeof handlers;
