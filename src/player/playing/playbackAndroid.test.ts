/*
 * Runs the shared playback table against a fake phone player created with `false`, on a device
 * that reports Android.
 */
import type * as Phones from '@/player/testing/fakePhoneAudio';
import '@/player/testing/playbackTable';

jest.mock('@/platform/audio', () =>
  jest.requireActual<typeof Phones>('@/player/testing/fakePhoneAudio').createFakePhoneAudio(false),
);
jest.mock('@/platform/deviceFacts', () => ({
  deviceFacts: { ...jest.requireActual('@/platform/deviceFacts').deviceFacts, os: 'android' },
}));
