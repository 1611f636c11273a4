/*
 * Checks the finished configurations of all stations against each other and against the rules that
 * the type system can't express. Two recursive helpers flatten a nested configuration: textsOf
 * into pairs of path and text, keysOf into bare paths. The tests filter these lists down to the
 * offending entries and expect none, so a failure prints the places to correct. FILLED, OWN_KEYS
 * and NAMES hold the permitted exceptions and patterns, and must be kept in step when a text,
 * placeholder or station is added.
 */
import { type StationKey } from '../buildConstants';
import { profiles } from './all';

/**
 * Pairs of station key and profile; test.each spreads each pair into the two arguments of its
 * callback and prints the key for `%s`.
 */
const stations = Object.entries(profiles);

/** All texts of a configuration with their paths. */
const textsOf = (value: unknown, path = ''): [path: string, text: string][] =>
  typeof value === 'string'
    ? [[path, value]]
    : typeof value === 'object' && value !== null
      ? Object.entries(value).flatMap(([key, part]) => textsOf(part, `${path}.${key}`))
      : [];

/**
 * Lists the path of each object as well as of its leaves, and takes an array as one leaf. `{ a: {
 * b: 'x', c: [1, 2] } }` gives '', '.a', '.a.b' and '.a.c', so lists of different length don't
 * count as different keys.
 */
const keysOf = (value: unknown, path = ''): string[] =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? [path, ...Object.entries(value).flatMap(([key, part]) => keysOf(part, `${path}.${key}`))]
    : [path];

/** Texts that only some stations have, and that no screen requires. */
const OWN_KEYS =
  /\.(sideMenuItems|titleProperty|PUSHMULTI|(migrationHint|welcomeMessage|officeNumber|metaContainerText1|liveTeaserArrowButton)$)/;

test('all stations have the same 22 groups of texts with the same keys', () => {
  // Sorting makes the comparison independent of the order in which the text layers added their
  // keys.
  const keys = stations.map(([, { screenConfiguration }]) =>
    keysOf(screenConfiguration)
      .filter((path) => !OWN_KEYS.test(path))
      .sort(),
  );
  // Counting one station is enough, because the loop below holds the others to the same paths,
  // groups included.
  expect(Object.keys(profiles.orbela.screenConfiguration)).toHaveLength(22);
  for (const list of keys) expect(list).toEqual(keys[0]);
});

/** The placeholders that screens fill in, with the ends of the texts' paths. */
const FILLED: [placeholders: string, texts: string][] = [
  ['nickname', 'greeting_morning greeting_day greeting_evening greeting_night'],
  ['station', 'playStream stopStream'],
  ['placeholder icon', 'privacyExplanation miniProfilScreen.miscellaneous.headerPrivacy'],
  ['EMailAdresse', 'mailNewRequest'],
  ['title sendung', 'initMessageAudio initMessageVideo initMessagePodcast'],
  ['title sendung', 'initMessagePodcastEpisode'],
  ['topic newTopic', 'shouldContinueDialogWithTopic shouldReplaceDialogWithTopic'],
  ['length time', 'infoLabelAudio'],
  ['region', 'snackbarChooseStation snackbarChooseStationFirst'],
  ['region', 'REGIONALLIVESTREAMS.statusMessage removeRegion'],
  ['index length title', 'actionsheetTitleA11y actionsheetElementA11y podcastTeaser'],
  ['index length title', 'actionsheetElementActiveA11y'],
  ['length', 'defaultModalTitle defaultModalTitleSuffix resultCount'],
  ['size', 'setTextFactor'],
  ['setting', 'settingsSwitchActive settingsSwitchInactive'],
  ['telNumber', 'accessibility.descriptionKontakt descriptionKontaktIOS'],
  ['telNumber', 'telephoneCallContactForm'],
  ['remainingMinutes plural', 'remainingMinutes'],
  ['remainingHours plural', 'remainingHours'],
  ['remainingDays plural', 'remainingDays'],
  ['index', 'tracking_noCategory'],
  ['title elements', 'horizontalHeadline'],
  ['activeItem elements title', 'teaserLink teaserAudio teaserVideo teaserMessenger teaserMain'],
  ['day month year date length', 'accessibility.footerText'],
  ['validTo', 'teaserDateInfo'],
  ['title', 'accessibility.link accessibility.image playButton playButtonLive sendung goToSendung'],
  ['star', 'emptyListFirstParagraph emptyPodcastListFirstParagraph'],
  ['summe', 'downloadInfo'],
  ['index length date', 'podcastDatePicker'],
  ['duration', 'accessibility.duration'],
  ['date', 'accessibility.date messageUpdateUntil'],
  ['TEXT', 'outgoingAudioShareMessage outgoingVideoShareMessage outgoingStoryShareMessage'],
  ['title', 'outgoingSendungShareMessage'],
  ['time date', 'positionRead remainingRead maxiPlayerTeaserLength'],
  ['streamName moderatorName', 'metaContainerText1'],
  ['streamname', 'playlistTeaserButton'],
  ['value', 'sleeptimerMinutes'],
  ['timestamp', 'dataScreenTimestamp'],
  ['place', 'messageLocationIsNotFound'],
  ['region status currentTemp', 'weatherMainLabel'],
  ['todaysMaxMinTemp todaysPrecipitationProbability', 'weatherMainLabel'],
  ['dayName status dayMaxMinTemp dayPrecipitationProbability', 'weatherForecastLabel'],
  ['count', 'jamsCount jamCount incidentCount incidentCounts'],
  ['location1 location2', 'locationToLocation'],
  ['street count isOpenString', 'triggerLabel'],
  ['position length label active count plural', 'accessibility.filter'],
  ['query', 'searchScreen.miscellaneous.emptyRoom'],
  ['searchQuery', 'emptyResult'],
  ['league nextDate time', 'nextStreamAtDate nextStreamAtDateTime'],
  ['star threedots', 'onboardingConfiguration.start.1.text onboardingConfiguration.start.2.text'],
];

/**
 * A placeholder passes if one row of FILLED has both its name and an ending of the path; several
 * rows may serve the same text. The dot put before the ending makes it match whole key names.
 * `telNumber` passes for `.contactScreen.accessibility.descriptionKontakt`, but not for the key of
 * the same name under `miscellaneous`. The check runs one way: a text may leave out a placeholder
 * that its row offers.
 */
const isFilled = (path: string, placeholder: string): boolean =>
  placeholder === 'FORMAT'
    ? /\.(defaultImage|onboarding)Configuration\./.test(path)
    : FILLED.some(
        ([placeholders, texts]) =>
          placeholders.split(' ').includes(placeholder) &&
          texts.split(' ').some((name) => path.endsWith(`.${name}`)),
      );

test.each(stations)('%s: a screen fills in every placeholder', (_station, profile) => {
  // Each alternative of the pattern has its own group, so the first defined group is the name
  // found: `{{title}}` gives "title", `[[star]]` gives "star". The last alternative catches a
  // literal `${` from a text in plain quotes and the word "undefined" from a template whose value
  // was not set; no row of FILLED permits either.
  const unfilled = textsOf(profile).flatMap(([path, text]) =>
    [...text.matchAll(/\{\{(.*?)\}\}|\[\[(\w*).*?\]\]|%%%?(\w*)%%%?|(\$\{|undefined)/g)]
      .map((match) => match.slice(1).find((placeholder) => placeholder !== undefined) ?? '')
      .filter((placeholder) => !isFilled(path, placeholder))
      .map((placeholder) => `${path}: ${placeholder}`),
  );
  expect(unfilled).toEqual([]);
});

/**
 * The Record type demands a pattern for a new station at compile time. The QRX patterns accept
 * "QRX 2" and "QRX2" but not lower-case ids such as "qrx2.portrait-studio". Keep them without the
 * `g` flag: `test` would then remember its position and could miss a hit in the next text.
 */
const NAMES: Record<StationKey, RegExp> = {
  orbela: /orbela/i,
  vivanto: /vivanto/i,
  devazevu: /devazevu/i,
  qrx2: /QRX ?2/,
  qrx3: /QRX ?3/,
  qrx4: /QRX ?4/,
  qrx5: /QRX ?5/,
};

test.each(stations)('%s: no text names another station', (station, profile) => {
  const foreign = Object.entries(NAMES).filter(([name]) => name !== station);
  const { screenConfiguration, onboardingConfiguration, endpointConfiguration } = profile;
  // From the endpoints only this text is checked; the demonstration build uses a page of QRX 2, so
  // a station key there is no slip.
  const { emptyRoom } = endpointConfiguration.ugcMessengerService;
  const slips = textsOf({ screenConfiguration, onboardingConfiguration, emptyRoom }).filter(
    ([, text]) => foreign.some(([, name]) => name.test(text)),
  );
  expect(slips).toEqual([]);
});

test('each station has pages and usage reports of its own', () => {
  // Three ids per station go into one flat list, so a path is compared across both kinds of page
  // as well.
  const ids = stations.flatMap(([, { endpointConfiguration }]) => {
    const { ContentDeliveryService, trackingConfiguration } = endpointConfiguration;
    const { getDiscoverNG, getSearchOverview } = ContentDeliveryService.endpoints;
    return [getDiscoverNG?.path, getSearchOverview?.path, trackingConfiguration.siteID];
  });
  // Keeps the second and later occurrences. The search page of qrx2 stands at index 7 and returns
  // at index 19 for devazevu, where indexOf still gives 7, so it is listed once. A third station
  // with that page would list it twice and fail the test.
  const shared = ids.filter((id, index) => ids.indexOf(id) !== index);
  // The demonstration build has the search page of QRX 2.
  expect(shared).toEqual(['getDocumentBySophoraId/app-suche-qrx2-100']);
});

test.each(stations)(
  '%s: menus, settings and profile fields have their texts',
  (_station, profile) => {
    const { sideMenuScreen, settingsScreen, miniProfilScreen } = profile.screenConfiguration;
    const { settingsSectionsTexts, settingsElementsTexts } = settingsScreen;
    const settings = Object.entries(profile.settingsConfiguration.settingsElements);
    // Collects pairs of id and text. A menu entry without a category is looked up under its own id
    // twice, which is harmless, and the `= {}` default keeps an undefined setting from throwing
    // while it is destructured.
    const texts = [
      ...profile.sideMenuConfigurationV2.flatMap(({ id, categoryId = id }) => [
        [id, sideMenuScreen.sideMenuLabels[id]],
        [categoryId, sideMenuScreen.sideMenuLabels[categoryId]],
      ]),
      ...settings.flatMap(([id, { sectionId = '' } = {}]) => [
        [id, settingsElementsTexts[id]?.displayName],
        [sectionId, settingsSectionsTexts[sectionId]?.displayName],
      ]),
      ...profile.profileConfiguration.profileItems.map(({ name }) => [
        name,
        miniProfilScreen.profileItems[name]?.label,
      ]),
    ];
    // An empty text counts as missing, just like an absent one; the failure shows the ids
    // concerned.
    expect(texts.filter(([, text]) => !text).map(([id]) => id)).toEqual([]);
  },
);
