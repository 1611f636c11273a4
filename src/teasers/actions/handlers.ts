import { type CDSDocument } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { toggleAudioFavorite } from '@/library/savedAudios';
import { toggleSendungFavorite } from '@/library/subscriptions';
import { playTeaser } from '@/player/facade';
import { refuseStart } from '@/player/startRule';
import { fetchStationStreamsQuery } from '@/player/streams';
import { selectQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { type DocumentFacts } from './documentFacts';
import { pressLiveTeaser } from './livePress';
import { toggleOfflineAudio } from './offlineAudio';
import { openChat } from './openChat';
import { openMessengerAbout } from './openMessenger';

/** What an action may need of the place that offers it. */
export type ActionPlace = {
  openProgramme: (uuid: string) => void;
  /** Title and programme, as a message to friends names them. */
  getShareTexts: (item: CDSDocument) => [title: string | undefined, programme: string | undefined];
  /** Hides the sheet that offers the actions: it stays while an action can't begin. */
  hide?: () => void;
};

type ActionHandler = (facts: DocumentFacts, place: ActionPlace) => unknown;

/** Phones show one sheet at a time. */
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
  // A running form may ask whether it is to go on.
  if (hide && selectQuasslFormContext(store.getState())) await untilSheetHasLeft();
  openMessengerAbout(isVideo ? 'video' : 'audio', item);
};

const write: ActionHandler = () => openChat();

const play: ActionHandler = async ({ item, isDownloaded, trackId }, { hide }) => {
  // The sheet stays: the listener may choose something else.
  if (refuseStart({ id: trackId, availableOffline: isDownloaded })) return;
  hide?.();
  const streams = trackId === item.uuid ? [] : await fetchStationStreamsQuery();
  const stream = streams.find(({ uuid }) => uuid === item.uuid);
  await (stream ? pressLiveTeaser({ props: { item }, stream, trackId }, false) : playTeaser(item));
};

const toggleDownload: ActionHandler = ({ item }, { hide }) => toggleOfflineAudio(item, hide);

/** By the names that the table of actions gives them. */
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
