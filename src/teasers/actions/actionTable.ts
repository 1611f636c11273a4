/*
 * Decides which actions a document offers in each place of the app, and how each action looks. One
 * table describes the actions with their label, icon and the name of the handler to run; the other
 * lists, for each place, the actions with a condition on the facts. `getOffers` joins a place with
 * the facts and returns ids, which lead to the looks through `actions`. Nothing here runs an
 * action or holds state, so the facts must be current when they are passed in.
 */
import { type CDSDocument } from '@/api/model';
import { ICON_FONT } from '@/components/icons/iconNames';
import { type getActionSheetScreenTexts } from '@/config/getters';
import { type DocumentFacts } from './documentFacts';
import { type ActionPlace, type Handlers } from './handlers';

/**
 * The label is a key of the configured texts, not the text itself, so a key that the texts lack
 * doesn't compile.
 */
type Look = { label: keyof ReturnType<typeof getActionSheetScreenTexts>; icon: string };
type State = 'isProgrammSubscribed' | 'isFavoriteAudio' | 'isPlaying' | 'isAudioDownloaded';
/** An action that can be undone has a second label and icon, used while its state is on. */
type Action = Look & { run: keyof Handlers; state?: State; back?: Look };

/**
 * Kept apart because `offlineAudio` spreads it and replaces only `back`: both share handler and
 * state, and differ only in the icon shown once the audio is downloaded.
 */
const download: Action = {
  label: 'downloadAudioLabel',
  icon: ICON_FONT.DOWNLOAD,
  state: 'isAudioDownloaded',
  back: { label: 'deleteAudioLabel', icon: ICON_FONT.DOWNLOADED },
  run: 'toggleDownload',
};

/** All actions that a document can have. */
const table = {
  podcast: { label: 'allPodcasts', icon: ICON_FONT.LIST, run: 'openProgramme' },
  program: {
    label: 'podcastSubscribeLabel',
    icon: ICON_FONT.ABONNIEREN,
    state: 'isProgrammSubscribed',
    back: { label: 'podcastUnsubscribeLabel', icon: ICON_FONT.ABONNIERT },
    run: 'toggleProgramme',
  },
  audioToggle: {
    label: 'audioSubscribeLabel',
    icon: ICON_FONT.FLAG_INACTIVE,
    state: 'isFavoriteAudio',
    back: { label: 'audioUnsubscribeLabel', icon: ICON_FONT.FLAG },
    run: 'toggleFavorite',
  },
  shareAudio: { label: 'shareAudioLabel', icon: ICON_FONT.SHARE, run: 'share' },
  shareVideo: { label: 'shareVideoLabel', icon: ICON_FONT.SHARE, run: 'share' },
  messengerAudio: {
    label: 'messengerAudio',
    icon: ICON_FONT.TAB_MESSENGER_INACTIVE,
    run: 'writeAbout',
  },
  messengerVideo: {
    label: 'messengerVideo',
    icon: ICON_FONT.TAB_MESSENGER_INACTIVE,
    run: 'writeAbout',
  },
  sendMessage: { label: 'sendMessageLabel', icon: ICON_FONT.SEND_MESSAGE, run: 'write' },
  play: {
    label: 'playAudioLabel',
    icon: ICON_FONT.PLAY_HOLLOW,
    state: 'isPlaying',
    back: { label: 'pauseAudioLabel', icon: ICON_FONT.PAUSE_HOLLOW },
    run: 'play',
  },
  download,
  offlineAudio: { ...download, back: { label: 'deleteAudioLabel', icon: ICON_FONT.BIN } },
} satisfies Record<string, Action>;

/**
 * `satisfies` checks the entries but keeps their exact keys, so this is a union of the ids. A type
 * annotation on `table` would widen it to `string`.
 */
export type ActionId = keyof typeof table;
/**
 * Typed as `Action`, so that `state` and `back` can be read for any id, even for entries such as
 * `podcast` that have neither.
 */
export const actions: Readonly<Record<ActionId, Action>> = table;

/** The facts about the document, and about the place that offers the actions. */
export type OfferFacts = DocumentFacts & {
  /** False on the programme's own page, where a link to it would be useless. */
  hasProgrammeLink: boolean;
};

/**
 * The condition needn't consider live documents if the place has a `live` list, because
 * `getOffers` applies that afterwards. Conditions such as `isFavoriteAudio || isValid` keep an
 * action for an expired audio, so that the listener can still undo it.
 */
type Offer = readonly [id: ActionId, isOffered: (facts: OfferFacts) => boolean];

type Place = Pick<ActionPlace, 'getShareTexts'> & {
  programmeRoutes: readonly string[];
  /** Shown in this order. */
  offers: readonly Offer[];
  /** If given, live documents have only these actions. */
  live?: readonly ActionId[];
};

const always = (): boolean => true;
const hasLink = ({ item }: OfferFacts): boolean => !!item.shareLink;
/**
 * Both are needed: a programme with a title but no `labeledFilterUuid` doesn't count. Only the
 * player asks this; the cards go by `isSubscribable`.
 */
const hasProgramme = ({ item }: OfferFacts): boolean =>
  !!item.programme?.title && !!item.labeledFilterUuid;
/**
 * An empty `audioTitle` also falls back to `title`, because of `||`.
 */
const getHeardTitle = ({ audioTitle, title }: CDSDocument) => audioTitle || title;

/** Which place offers which actions for which documents. */
const placeTable = {
  /** The sheet behind the three dots of a card. */
  sheet: {
    programmeRoutes: ['Discover', 'AudioFav', 'AudioDetail'],
    getShareTexts: (item) => [getHeardTitle(item), item.programmeName || item.title],
    offers: [
      ['podcast', (facts) => facts.isValid && facts.isSubscribable && facts.hasProgrammeLink],
      ['program', (facts) => facts.isValid && facts.isSubscribable],
      ['audioToggle', (facts) => facts.isAudio && (facts.isFavoriteAudio || facts.isValid)],
      ['shareAudio', (facts) => facts.isAudio && facts.isValid && hasLink(facts)],
      ['shareVideo', (facts) => facts.isVideo && hasLink(facts)],
      ['messengerAudio', (facts) => facts.isAudio],
      ['messengerVideo', (facts) => facts.isVideo],
      ['play', (facts) => facts.isValid && !facts.isVideo],
      ['download', (facts) => facts.isAudio && (facts.isAudioDownloaded || facts.isValid)],
    ],
    live: ['shareAudio', 'shareVideo'],
  },
  /** The list below the controls of the full player. */
  player: {
    programmeRoutes: [],
    // Unlike the cards, the player ignores `audioTitle`, and its second text prefers the
    // programme's own title to `programmeName`.
    getShareTexts: ({ title, programme, programmeName }) => [
      title,
      programme?.title || programmeName || title,
    ],
    offers: [
      ['sendMessage', always],
      ['shareAudio', hasLink],
      ['audioToggle', always],
      ['offlineAudio', always],
      ['program', (facts) => facts.isSubscribable],
      ['podcast', hasProgramme],
    ],
  },
  /** The custom actions of an audio's card. */
  screenReader: {
    programmeRoutes: ['Discover', 'AudioFav'],
    // The second text has no fallback here, so it is `undefined` for a document without a
    // programme.
    getShareTexts: (item) => [getHeardTitle(item), item.programme?.title],
    offers: [
      ['play', (facts) => facts.isValid],
      ['podcast', (facts) => facts.hasProgrammeLink && facts.isSubscribable],
      [
        'program',
        ({ item, isSubscribable }) =>
          item.series !== undefined && !!item.programme?.uuid && isSubscribable,
      ],
      ['audioToggle', (facts) => facts.isFavoriteAudio || facts.isValid],
      ['shareAudio', (facts) => facts.isAudio && facts.isValid && hasLink(facts)],
      ['shareVideo', (facts) => facts.isVideo && hasLink(facts)],
      ['download', always],
    ],
  },
  /** The same for a temporary stream. */
  streamScreenReader: {
    programmeRoutes: [],
    getShareTexts: (item) => [getHeardTitle(item), 'Livestream'],
    offers: [
      ['play', (facts) => facts.isValid],
      ['shareAudio', (facts) => facts.isAudio && facts.isValid && hasLink(facts)],
    ],
  },
} satisfies Record<string, Place>;

export type PlaceName = keyof typeof placeTable;
export const places: Readonly<Record<PlaceName, Place>> = placeTable;

/**
 * The ids keep the order of the place's `offers`, and the result is empty if nothing fits. For
 * example, a valid live audio with a link passes the sheet's conditions for `shareAudio`,
 * `messengerAudio` and `play`, among others, but the `live` list leaves only `shareAudio`.
 */
export const getOffers = (name: PlaceName, facts: OfferFacts): ActionId[] => {
  const { offers, live } = places[name];
  // A place without a `live` list treats live documents like others; an empty list would instead
  // remove all their actions.
  return offers
    .filter(([id, isOffered]) => isOffered(facts) && (!facts.isLive || !live || live.includes(id)))
    .map(([id]) => id);
};
