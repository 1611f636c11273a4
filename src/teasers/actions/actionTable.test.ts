/*
 * Checks which actions `getOffers` returns for the sheet, the player and the screen reader, and in
 * which order. A row holds the facts about one document and the expected ids, joined by spaces, so
 * a changed order fails as well as a missing action. The facts come from `makeFacts`, which
 * derives them from a document as far as possible and lets a row override the rest. The same rows
 * check that `hasMenu`, which sees only the document, agrees with the sheet's list.
 */
import { type CDSDocument } from '@/api/model';
import { audioIsValid } from '@/player/track';
import { hasMenu } from '@/teasers/parts/teaserSheet';
import { getOffers, type OfferFacts } from './actionTable';

const HOUR = 3_600_000;

const makeAudio = (validTo: number, changes: CDSDocument = {}): CDSDocument => ({
  uuid: 'a1',
  title: 'Gespräch',
  mediaType: 'audio',
  streamType: 'ondemand',
  shareLink: 'https://www.funkhaus.example/a1',
  programme: { uuid: 'p1', title: 'Magazin' },
  series: 'Magazin',
  isSubscribable: true,
  labeledFilterUuid: 'p1',
  containsMedia: { m: { mediaType: 'audio', url: 'https://m.example/a', validTo } },
  ...changes,
});

/**
 * The rows are built once, before the tests run, so an hour on either side of the current time
 * keeps a document clearly fresh or clearly expired throughout.
 */
const fresh = (changes?: CDSDocument) => makeAudio(Date.now() + HOUR, changes);
const expired = (changes?: CDSDocument) => makeAudio(Date.now() - HOUR, changes);

/**
 * `isValid` comes from the player's own `audioIsValid`, so the end time in the medium decides it
 * and a row needn't state it. The facts about the listener, such as `isFavoriteAudio`, start as
 * false.
 */
const makeFacts = (item: CDSDocument, changes: Partial<OfferFacts> = {}): OfferFacts => ({
  item,
  trackId: 'a1',
  isAudio: item.mediaType === 'audio',
  isVideo: item.mediaType === 'video',
  isLive: item.streamType === 'live',
  isSubscribable: item.isSubscribable ?? false,
  isValid: audioIsValid(item),
  isFavoriteAudio: false,
  isAudioDownloaded: false,
  isProgrammSubscribed: false,
  isPlaying: false,
  hasProgrammeLink: true,
  ...changes,
});

const remembered = { isFavoriteAudio: true };
const kept = { isFavoriteAudio: true, isAudioDownloaded: true };
const elsewhere = { hasProgrammeLink: false };
/**
 * The explicit `undefined` values matter: spread over the defaults of `makeAudio`, they replace
 * the programme and its id, whereas left-out fields would keep them.
 */
const withoutProgramme: CDSDocument = {
  programme: undefined,
  labeledFilterUuid: undefined,
  isSubscribable: false,
};

type Row = [
  name: string,
  facts: OfferFacts,
  sheet: string,
  screenReader: string,
  /** Only given if it differs from an episode's. */
  player?: string,
];

/**
 * The player's list stays the same for expired, live and video documents, so a row states its own
 * only if the link or the programme is missing.
 */
const episodeInPlayer = 'sendMessage shareAudio audioToggle offlineAudio program podcast';

test.each<Row>([
  [
    'fresh',
    makeFacts(fresh()),
    'podcast program audioToggle shareAudio messengerAudio play download',
    'play podcast program audioToggle shareAudio download',
  ],
  [
    'fresh, on a page of its programme',
    makeFacts(fresh(), elsewhere),
    'program audioToggle shareAudio messengerAudio play download',
    'play program audioToggle shareAudio download',
  ],
  ['expired', makeFacts(expired()), 'messengerAudio', 'podcast program download'],
  [
    'expired, remembered',
    makeFacts(expired(), remembered),
    'audioToggle messengerAudio',
    'podcast program audioToggle download',
  ],
  [
    'expired, remembered and kept offline',
    makeFacts(expired(), kept),
    'audioToggle messengerAudio download',
    'podcast program audioToggle download',
  ],
  [
    'without link',
    makeFacts(fresh({ shareLink: undefined })),
    'podcast program audioToggle messengerAudio play download',
    'play podcast program audioToggle download',
    episodeInPlayer.replace('shareAudio ', ''),
  ],
  [
    'without programme',
    makeFacts(fresh(withoutProgramme)),
    'audioToggle shareAudio messengerAudio play download',
    'play audioToggle shareAudio download',
    'sendMessage shareAudio audioToggle offlineAudio',
  ],
  [
    'live',
    makeFacts(fresh({ streamType: 'live' })),
    'shareAudio',
    'play podcast program audioToggle shareAudio download',
  ],
  [
    'live without link',
    makeFacts(fresh({ streamType: 'live', shareLink: undefined })),
    '',
    'play podcast program audioToggle download',
    episodeInPlayer.replace('shareAudio ', ''),
  ],
  [
    'live, after its end',
    makeFacts(expired({ streamType: 'live' })),
    '',
    'podcast program download',
  ],
  [
    'a loop',
    makeFacts(fresh({ ...withoutProgramme, streamType: 'loop' })),
    'audioToggle shareAudio messengerAudio play download',
    'play audioToggle shareAudio download',
    'sendMessage shareAudio audioToggle offlineAudio',
  ],
  [
    'a video',
    makeFacts(fresh({ mediaType: 'video' })),
    'podcast program shareVideo messengerVideo',
    'play podcast program audioToggle shareVideo download',
  ],
  [
    'a live video',
    makeFacts(fresh({ mediaType: 'video', streamType: 'live' })),
    'shareVideo',
    'play podcast program audioToggle shareVideo download',
  ],
])('%s', (_name, facts, sheet, screenReader, player = episodeInPlayer) => {
  expect(getOffers('sheet', facts).join(' ')).toBe(sheet);
  // An empty sheet must have no menu. A live audio without a link is such a case: live documents
  // keep only the share actions, and those need a link.
  expect(hasMenu(facts.item)).toBe(sheet !== '');
  expect(getOffers('screenReader', facts).join(' ')).toBe(screenReader);
  expect(getOffers('player', facts).join(' ')).toBe(player);
});
