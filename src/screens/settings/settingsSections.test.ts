/*
 * Checks how `buildSettingsSections` merges the station's document, the app's own list and the
 * texts, and what it leaves out. Most expectations use `build`, which shortens the result to one
 * line for each section.
 */
import { deviceFacts } from '@/platform/deviceFacts';
import { buildSettingsSections } from './settingsSections';

const texts = {
  settingsSectionsTexts: { streaming: { displayName: 'Streaming' }, general: { displayName: 'A' } },
  settingsElementsTexts: {
    TRACKING: { displayName: 'Nutzungsdaten' },
    // Has texts, but no position.
    SENTRY: { displayName: 'Diagnose' },
  },
};

/**
 * Gives a section's id followed by its elements' ids, such as 'streaming STREAMQUALITY'. No
 * element belongs to 'empty', so its absence from the results shows that sections without elements
 * are dropped.
 */
const build = (settingsElements: object, settingsSections = ['general', 'empty', 'streaming']) =>
  buildSettingsSections({ settingsSections, settingsElements: { ...settingsElements } }, texts).map(
    ({ id, elements }) => [id, ...elements.map((element) => element.id)].join(' '),
  );

test('the station decides on sections and order; equal places keep the order of the document', () => {
  const elements = {
    WEATHER: { sectionId: 'general' },
    TRACKING: { sectionId: 'general', position: 20 },
    STREAMQUALITY: { sectionId: 'streaming', position: 5 },
    PUSHMULTI: { sectionId: 'general', position: 9 },
    TRAFFIC: { sectionId: 'general', position: 9 },
    // Known only as a part of PUSHMULTI.
    PUSHABO: { sectionId: 'general', position: 1 },
    constructor: { sectionId: 'general', position: 1 },
    PREROLL: { sectionId: 'nowhere', position: 1 },
  };
  // PUSHMULTI and TRAFFIC share position 9 and keep their order, TRACKING follows with 20, and
  // WEATHER comes last for lack of a position. PREROLL is known, but no listed section has the id
  // 'nowhere'.
  expect(build(elements)).toEqual([
    'general PUSHMULTI TRAFFIC TRACKING WEATHER',
    'streaming STREAMQUALITY',
  ]);
});

test('the document overrides what the app knows of a setting, and the texts both', () => {
  const element = { sectionId: 'general', position: 1, type: 'link', displayName: 'Platzhalter' };
  const [section] = buildSettingsSections(
    { settingsSections: ['general'], settingsElements: { TRACKING: element } },
    texts,
  );
  // The type 'link' wins over the app's 'toggle', and 'Nutzungsdaten' over the document's
  // 'Platzhalter'.
  expect(section).toEqual({
    id: 'general',
    displayName: 'A',
    elements: [{ ...element, id: 'TRACKING', displayName: 'Nutzungsdaten' }],
  });
});

test('iOS looks after battery and animations itself', () => {
  const elements = {
    BATTERYMANAGEMENT: { sectionId: 'streaming', position: 1 },
    DISABLEANIMATIONS: { sectionId: 'streaming', position: 2 },
  };
  // The same elements are built twice, so only the replaced `os` can explain the difference. On
  // iOS the section loses both and disappears with them.
  expect(build(elements)).toEqual(['streaming BATTERYMANAGEMENT DISABLEANIMATIONS']);
  const os = jest.replaceProperty(deviceFacts, 'os', 'ios');
  expect(build(elements)).toEqual([]);
  os.restore();
});
