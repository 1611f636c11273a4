/*
 * Sends events through a mocked bridge and checks what reaches it. The bridge and the product
 * parameters are module state, so both are set again before each test. The event checks read only
 * the latest `sendEvent` call.
 */
import { type AnalyticsBridge, setAnalyticsBridge } from './bridge';
import { sendEventPiano, setProductParametersPiano } from './core';
import {
  clickNavigationEventPiano,
  messengerEventPiano,
  publisherClickEventPiano,
  publisherDisplayEventPiano,
} from './events';
import { trackJumpmarkClick, trackPlaybackStart } from './media';

/**
 * `satisfies` demands every method of the interface but keeps the mock types, which `lastEvent`
 * needs to read `mock.lastCall`.
 */
const bridge = {
  initPiano: jest.fn(),
  sendEvent: jest.fn(),
  createMediaInstance: jest.fn(),
  setMediaProps: jest.fn(),
  mediaPlaybackStart: jest.fn(),
  mediaPlaybackPause: jest.fn(),
  mediaPlaybackResumed: jest.fn(),
  mediaPlaybackStop: jest.fn(),
  mediaSeekStart: jest.fn(),
  mediaSeek: jest.fn(),
} satisfies AnalyticsBridge;

const lastEvent = (): unknown[] => bridge.sendEvent.mock.lastCall ?? [];

beforeEach(() => {
  setAnalyticsBridge(bridge);
  // The empty `site_level2` shows the difference between the two paths: an event loses it, a media
  // call keeps it.
  setProductParametersPiano({ brand: 'Orbela', site_level2: '' });
});

test('events leave without their gaps, media calls as they are', () => {
  const record = {
    text: '',
    none: null,
    zero: 0,
    no: false,
    list: ['a', '', 'c'],
    inner: { x: '' },
  };
  sendEventPiano('any', record);
  // The empty text in the list leaves a gap instead of moving the others up, so `c` stays at
  // position 2. A record that loses all its fields remains as `{}`.
  expect(lastEvent()).toEqual(['any', { zero: 0, no: false, list: { 0: 'a', 2: 'c' }, inner: {} }]);
  trackPlaybackStart(7, record);
  expect(bridge.mediaPlaybackStart).toHaveBeenCalledWith(7, {
    brand: 'Orbela',
    site_level2: '',
    ...record,
  });
});

// The first two rows pass the same input and differ only in which spread comes last in the
// function under test.
test.each<[string, () => void, string, object]>([
  [
    'a teaser’s display takes its page from the extras',
    () => publisherDisplayEventPiano({ page: 'own' }, { page: 'extra' }),
    'publisher.display',
    { page: 'extra', onsitead_type: 'Self promotion' },
  ],
  [
    'a teaser’s click keeps its own page',
    () => publisherClickEventPiano({ page: 'own' }, { page: 'extra' }),
    'publisher.click',
    { page: 'own' },
  ],
  [
    'a link without a known kind leads out of the app',
    () => clickNavigationEventPiano({ additionalInfo: { destTitle: 'Karten' } }),
    'click.exit',
    { click: 'Karten' },
  ],
  [
    'profile items travel by position',
    () => messengerEventPiano({ messenger_profile_attributes: ['name', 'ort'] }),
    'message.send',
    { messenger_profile_attributes: { 0: 'name', 1: 'ort' } },
  ],
  [
    'a time in a text belongs to the show notes when nothing else is said',
    () => trackJumpmarkClick({ av_content_id: 'folge' }, '12:30'),
    'av.jumpmark',
    { av_content_id: 'folge', av_jumpmark: '12:30', av_interaction_source: 'Shownotes' },
  ],
])('%s', (_title, send, name, fields) => {
  send();
  // Each row names only the fields that matter to it; `objectContaining` lets the event carry
  // more.
  expect(lastEvent()).toEqual([name, expect.objectContaining({ brand: 'Orbela', ...fields })]);
});
