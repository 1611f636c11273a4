/*
 * Runs the shared playback table against the fake audio player.
 */
import '@/player/testing/playbackTable';

jest.mock('@/platform/audio', () => jest.requireActual('@/player/testing/fakeAudioPlayer'));
