/*
 * Runs the same playback table with fake phone audio and iOS as platform.
 */
import type * as Phones from './testing/fakePhoneAudio';
import './testing/playbackTable';

jest.mock('@/platform/audio', () =>
  jest.requireActual<typeof Phones>('./testing/fakePhoneAudio').createFakePhoneAudio(true),
);
// `playerEvents` reads `os` once, on import, so changing it inside a test comes too late.
jest.mock('@/platform/deviceFacts', () => ({
  deviceFacts: { ...jest.requireActual('@/platform/deviceFacts').deviceFacts, os: 'ios' },
}));
