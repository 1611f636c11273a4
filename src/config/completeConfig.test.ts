/*
 * Checks how completeConfig makes a station's document usable, measured against the built-in
 * configuration. Missing texts and services are filled in from there, invalid values are dropped,
 * and certain parts stay out if the station omits them. Sections that the document doesn't mention
 * aren't added, so a test that needs a whole configuration spreads the result over the built-in
 * one. The last test sends a document through the store's restored state instead of calling the
 * function.
 */
import { asyncStorage } from '@/platform/storage';
import { setupStore } from '@/store/store';
import { completeConfig } from './completeConfig';
import { getLocalEbboConfig } from './localProfile';
import { profiles } from './profiles/all';

const builtIn = getLocalEbboConfig();

test.each(Object.entries(profiles))('a valid document stays complete: %s', (_station, document) => {
  // Allows additions but no losses: filled gaps pass, while a sent value that is changed or
  // dropped fails.
  expect(completeConfig(document)).toMatchObject(document);
});

const { endpointConfiguration: services, screenConfiguration: screens } = builtIn;
const { ContentDeliveryService: content, ugcServiceNeu: forms, configFlags } = services;
/**
 * The rest patterns here and below create copies that lack one member: the screen's texts without
 * the football row, and that row without its link.
 */
const { netcast, ...withoutFootball } = screens.discoverScreen.miscellaneous;
const { moreSpielbildUrl: _, ...withoutLink } = netcast;
const tab = { routeName: 'SearchTab', label: 'Finden', visible: true };
const slide = { img: 'a', headline: 'Neu', text: 'Hallo', visible: true };

/** Configurations that a station may send, and what the app makes of them. */
const gaps: [title: string, sent: object, taken: object][] = [
  [
    'texts of screens',
    { screenConfiguration: { generalScreen: { miscellaneous: { readmore: 'Weiter' } } } },
    {
      screenConfiguration: {
        ...screens,
        generalScreen: {
          ...screens.generalScreen,
          miscellaneous: { ...screens.generalScreen.miscellaneous, readmore: 'Weiter' },
        },
      },
    },
  ],
  [
    'services, as deep as they go',
    {
      endpointConfiguration: {
        ContentDeliveryService: {
          url: 'https://new.example',
          endpoints: { getDiscover: { path: 'new' }, getImprint: {} },
        },
        ugcServiceNeu: { url: null, formParameters: { contactForm: { FormID: 7 } } },
        configFlags: { isNeuUGC: false },
      },
    },
    {
      endpointConfiguration: {
        ...services,
        ContentDeliveryService: {
          ...content,
          url: 'https://new.example',
          endpoints: { ...content.endpoints, getDiscover: { path: 'new' } },
        },
        ugcServiceNeu: {
          ...forms,
          formParameters: { contactForm: { ...forms.formParameters.contactForm, FormID: '7' } },
        },
        configFlags: {
          ...services.configFlags,
          isNeuUGC: false,
          // This switch is optional, so it isn't filled in.
          checkRegionalStreams: undefined,
        },
      },
    },
  ],
  [
    'addresses that lead nowhere, and unusable parts of them',
    {
      endpointConfiguration: {
        ContentDeliveryService: {
          url: 'unbekannt',
          endpoints: {
            getDiscover: { path: 'new' },
            getSearchOverview: { path: '' },
            getCollections: { ...content.endpoints.getCollections, params: {} },
          },
        },
        ugcServiceNeu: { url: 7 },
      },
    },
    {
      endpointConfiguration: {
        ...services,
        ContentDeliveryService: {
          ...content,
          endpoints: { ...content.endpoints, getDiscover: { path: 'new' } },
        },
      },
    },
  ],
  [
    'but not the length of voice messages, for which the recorder has a default',
    { messengerConfiguration: { textLength: 50 } },
    { messengerConfiguration: { textLength: 50 } },
  ],
];

// Values are judged one by one, not by section. A FormID of 7 is taken as "7", a url of null or
// "unbekannt" gives way to the built-in address, and an endpoint without a usable path keeps its
// built-in entry, while the new path of getDiscover beside them is accepted.
test.each(gaps)('gaps are filled: %s', (_title, sent, taken) => {
  // Unlike toMatchObject, this also fails on additions, which is how the last row shows that no
  // audioLength is filled in. Members that are undefined count as missing.
  expect(completeConfig(sent)).toEqual(taken);
});

test.each([
  ['an element of the settings', { settingsConfiguration: { settingsElements: {} } }],
  ['a picture', { defaultImageConfiguration: { teaser: { default: 'own' } } }],
  [
    'a text of a setting, and of a switch below it',
    {
      screenConfiguration: {
        settingsScreen: {
          ...screens.settingsScreen,
          settingsElementsTexts: {
            ...screens.settingsScreen.settingsElementsTexts,
            TRACKING: { displayName: 'Daten' },
            PUSHMULTI: {
              displayName: 'Push',
              items: [
                { id: 'PUSH', displayName: 'Neues' },
                { id: 'OWN', displayName: 'Eigenes', value: true },
              ],
            },
          },
        },
      },
    },
  ],
  ['a message', { errorMessages: { default: { title: 'Oh', message: 'Nein' } } }],
  ['a switch of the usage reports', { endpointConfiguration: { trackingConfiguration: {} } }],
  [
    'the next generation of teasers on tablets',
    {
      endpointConfiguration: {
        configFlags: { ...configFlags, enableNextTeaserGeneration: { phone: true } },
      },
    },
  ],
  [
    'the texts of the football row',
    {
      screenConfiguration: {
        discoverScreen: { ...screens.discoverScreen, miscellaneous: withoutFootball },
      },
    },
  ],
  [
    'the own link of the football row',
    {
      screenConfiguration: {
        discoverScreen: {
          ...screens.discoverScreen,
          miscellaneous: { ...withoutFootball, netcast: withoutLink },
        },
      },
    },
  ],
])('what a station leaves out on purpose stays out: %s', (_title, sent) => {
  const taken = completeConfig(sent);
  // Proves that nothing sent was lost, but wouldn't notice something filled in; the exact
  // comparison below does that.
  expect(taken).toMatchObject(sent);
  // Works because a row sends one section with one member. For the picture these are
  // "defaultImageConfiguration" and "teaser", whose value must still be exactly { default: 'own'
  // }. The defaults in the patterns only satisfy the type checker.
  const [[name, section] = ['', {}]] = Object.entries(sent);
  const [member = ''] = Object.keys(section);
  const part = (taken as Record<string, Record<string, unknown>>)[name]?.[member];
  expect(part).toEqual((section as Record<string, unknown>)[member]);
});

test('a field that a station adds to the messenger’s profile keeps its choices', () => {
  // The choices must survive although the station invented the field, so there is no built-in
  // entry to compare it with.
  const age = { label: 'Alter', snackBarInfo: 'Gespeichert', pickList: ['unter 30', 'ab 30'] };
  const sent = { screenConfiguration: { miniProfilScreen: { profileItems: { age } } } };
  expect(completeConfig(sent)).toMatchObject(sent);
});

test.each([
  ['tabs', { tabConfiguration_v2: { tabs: [null, tab, 'x', { label: 'Ohne Ziel' }] } }, [tab]],
  ['slides', { onboardingConfiguration: { neu: [slide, null], alt: null } }, [slide]],
  ['ignored messages', { sentryConfiguration: { ignoredEventMessages: [null, 'a'] } }, ['a']],
  ['ignored links', { deeplinkIgnoreList: ['a', null] }, ['a']],
])('lists keep their valid entries: %s', (_title, sent, taken) => {
  // Flattens sections of different shapes into one list of entries. The slides { neu: [slide,
  // null], alt: null } must end as [slide]: a null that survived in either place would show up
  // here. For the ignored links the section is itself the list.
  expect(Object.values(completeConfig(sent)).flatMap((part) => Object.values(part).flat())).toEqual(
    taken,
  );
});

/**
 * Wrong in type or content for a section: no object at all, an empty or useless list, or an object
 * with an unknown member.
 */
const rubbish = [null, 'text', 7, [], [null], { odd: null }];

test.each(Object.entries(builtIn))('an invalid %s is ignored', (name, section) => {
  // Keeps the section's member names but gives them the same bad value, so the check has to look
  // inside the section and can't stop at its outer shape.
  const replaceAll = (value: unknown) =>
    Object.fromEntries(Object.keys(section).map((member) => [member, value]));
  for (const value of [...rubbish, replaceAll(null), replaceAll([null])]) {
    // A list may be empty on purpose.
    if (Array.isArray(section) && Array.isArray(value) && value.length === 0) continue;
    // Accepts both ways of ignoring a value: the section may be left out, or come back filled with
    // the built-in values.
    expect({ ...builtIn, ...completeConfig({ [name]: value }) }).toEqual(builtIn);
  }
});

test.each([[[]], [[{ ...tab, visible: false }]]])(
  'tabs are ignored if none is visible: %j',
  (tabs) => {
    // The section disappears as a whole, so the built-in tabs can apply; a list without a visible
    // tab would leave the app without navigation.
    expect(completeConfig({ tabConfiguration_v2: { tabs } })).toEqual({});
  },
);

test('a stored document of an earlier version is completed like a fetched one', async () => {
  // Mixes three invalid sections with one good value: the null, the list without a valid tab and
  // the text in place of an object must give way to built-in values, while audioLength stays 50.
  const ebboConfig = {
    endpointConfiguration: { ...services, trackingConfiguration: null },
    tabConfiguration_v2: { tabs: [null] },
    playerConfiguration: { trackPartsConfig: 'title' },
    messengerConfiguration: { audioLength: 50 },
  };
  // Has to be written before the store is set up, because the store restores its state from this
  // entry.
  await asyncStorage.setItem('root', JSON.stringify({ ebboConfig }));
  const { store, whenRestored } = setupStore();
  // Until this resolves, the state may not contain the stored document yet.
  await whenRestored();
  expect(store.getState().ebboConfig).toEqual({
    ...builtIn,
    messengerConfiguration: { ...builtIn.messengerConfiguration, audioLength: 50 },
  });
});
