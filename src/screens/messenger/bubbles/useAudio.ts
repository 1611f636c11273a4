/*
 * Prepares one recording for playback and mirrors the player's progress in React state. The caller
 * runs `preparePlayer` first, which picks a source and fills `playerRef`; until then `togglePlay`
 * finds no player and sets the url error. Player callbacks, start, stop and the position timer all
 * write through `update`, and unmounting releases the player.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { createVoicePlayer } from '@/platform/voicePlayer';
import { type VoicePlayer } from '@/platform/voicePlayer/types';
import { beginVoice } from '../soleVoice';
import { findOwnFile } from './ownFile';

type AudioErrorTexts = { playError?: string; preparePlayerError?: string; urlError?: string };

type AudioState = {
  isLoading: boolean;
  isPlaying: boolean;
  errorStatus?: string;
  /** Milliseconds, like the next one. */
  duration: number;
  currentTime: number;
};

const POSITION_MS = 200;

/** Plays one recording. `length` in milliseconds. */
export const useAudio = (length: number, texts: AudioErrorTexts) => {
  const { playError = 'no play', preparePlayerError = 'no prepare', urlError = 'no url' } = texts;
  const playerRef = useRef<VoicePlayer>(undefined);
  const isGone = useRef(false);
  const [state, setState] = useState<AudioState>({
    isLoading: true,
    isPlaying: false,
    duration: length,
    currentTime: 0,
  });
  // Merging into the previous state keeps two changes made before the next render from overwriting
  // each other.
  const update = useCallback(
    (changes: Partial<AudioState>): void => setState((before) => ({ ...before, ...changes })),
    [],
  );
  const { isPlaying, isLoading, errorStatus } = state;

  const preparePlayer = async (
    address?: string,
    localPath?: string,
    preferLocal = true,
  ): Promise<void> => {
    const file = preferLocal ? await findOwnFile(localPath) : undefined;
    const source = file ?? address;
    // The lookup takes time, and the component may be gone by now. A player created after the
    // cleanup would never be released.
    if (isGone.current) return;
    if (source) {
      playerRef.current = createVoicePlayer(source, {
        onPlaying: (playing) => update({ isPlaying: playing }),
        onEnded: () => update({ isPlaying: false }),
        onFailure: () => update({ errorStatus: preparePlayerError, isPlaying: false }),
      });
    }
    update({ errorStatus: source ? undefined : urlError, isLoading: false });
  };

  const stopPlayback = useCallback((): void => {
    playerRef.current?.pause();
    update({ isPlaying: false });
  }, [update]);

  const startPlayBack = async (): Promise<void> => {
    const player = playerRef.current;
    if (!player) return update({ errorStatus: urlError });
    try {
      // Hands over `stopPlayback` so that this recording can be paused from outside; a falsy
      // answer ends the attempt without an error.
      if (!(await beginVoice(stopPlayback))) return;
      await player.play();
      update({
        isPlaying: true,
        errorStatus: undefined,
        // After a pause it goes on where it was.
        currentTime: player.getPosition(),
        duration: player.getDuration() ?? length,
      });
    } catch {
      update({ errorStatus: playError });
    }
  };

  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setInterval(() => {
      const position = playerRef.current?.getPosition();
      // A position of 0 or undefined leaves the last shown time in place.
      if (position) update({ currentTime: position });
    }, POSITION_MS);
    return () => clearInterval(timer);
  }, [isPlaying, update]);

  useEffect(() => {
    // React can run an effect again after its cleanup, as Strict Mode does, so the flag must be
    // reset here.
    isGone.current = false;
    return () => {
      isGone.current = true;
      playerRef.current?.release();
      playerRef.current = undefined;
    };
  }, []);

  return {
    ...state,
    isError: !isLoading && errorStatus !== undefined,
    playerRef,
    preparePlayer,
    stopPlayback,
    togglePlay: (): void => void (isPlaying ? stopPlayback() : startPlayBack()),
  };
};
