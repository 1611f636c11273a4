/*
 * Runs the shared playback table against the fake audio player.
 */
import './testing/playbackTable';

jest.mock('@/platform/audio', () => jest.requireActual('./testing/fakeAudioPlayer'));
