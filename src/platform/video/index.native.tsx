/*
 * Plays a video with the system's player and draws the app's own bar and subtitles with it. The
 * two JSON texts become one source, from which the player is created; its events go through
 * `usePlayerReports` to the parent, as single events and as states. The time updates also set
 * `time`, which picks the subtitle to draw. The close button doesn't remove anything: it only
 * reports the end of fullscreen, and the parent has to react.
 */
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useMemo, useState } from 'react';
import { AppState, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { audioMode } from '../audio/audioMode';
import { lendHeadset } from '../audio/headset';
import { readVideoSource } from './parse';
import { subtitleChoice } from './subtitleChoice';
import type { VideoPlayerViewProps } from './types';
import { usePlayerReports } from './usePlayerReports';
import { VideoBar } from './VideoBar';
import { parseSubtitles, type SubtitleCue } from './vtt';

/** The system's player draws only subtitles that are part of the video. */
const useCues = (address: string | undefined): SubtitleCue[] => {
  const [cues, setCues] = useState<SubtitleCue[]>([]);
  // The old cues are cleared at once, so that they don't appear over the next video. `current`
  // keeps a late answer from replacing the cues of a newer address. A failed status gives an empty
  // text and so no cues, which also hides the switch in the bar.
  useEffect(() => {
    let current = true;
    setCues([]);
    if (address) {
      fetch(address)
        .then((response) => (response.ok ? response.text() : ''))
        .then((text) => (current ? setCues(parseSubtitles(text)) : undefined))
        // If the subtitles fail to load, the video plays without them.
        .catch(() => undefined);
    }
    return () => {
      current = false;
    };
  }, [address]);
  return cues;
};

/**
 * NaN and Infinity become 0, so the parent gets a finite number for time and duration.
 */
const finite = (value: number): number => (Number.isFinite(value) ? value : 0);

/**
 * `isAtEnd` isn't among these fields and keeps its default, false. The parent learns of the end
 * from `Player.EVENT_END_STREAM`.
 */
const readState = (player: VideoPlayer) => ({
  isPlaying: player.playing,
  isBuffering: player.status === 'loading',
  currentTime: finite(player.currentTime),
  duration: finite(player.duration),
});

export const ZnvPlayerView = ({
  ref,
  pc,
  mc,
  onPlayerEvent,
  onStateChanged,
}: VideoPlayerViewProps) => {
  // The effect with the listeners depends on this object. Without the memo, each time update would
  // render a new one, attach the listeners again and repeat `Player.SETUP_VIEW_COMPLETE`.
  const source = useMemo(() => readVideoSource(pc, mc), [pc, mc]);
  const [time, setTime] = useState(0);
  const cues = useCues(source.subtitles[0]);
  // Android's own buttons stand beside a wide video, and would cover the player's.
  const { right, left } = useSafeAreaInsets();
  const [areSubtitlesOn, setSubtitlesOn] = useState(subtitleChoice.get);

  const player = useVideoPlayer(source.url || null, (created) => {
    // In seconds. A subtitle can therefore appear or vanish up to half a second late.
    created.timeUpdateEventInterval = 0.5;
    // A live video starts at the live position; 0 would be hours ago.
    if (!source.isLive) created.currentTime = source.startSeconds;
    audioMode.forVideo();
  });

  const { send, report, setFullscreen } = usePlayerReports(
    { onPlayerEvent, onStateChanged },
    () => ({ ...readState(player), isLive: source.isLive }),
  );

  useImperativeHandle(
    ref,
    () => ({ play: () => player.play(), stop: () => player.pause(), setFullscreen }),
    [player, setFullscreen],
  );

  // The listeners are attached before `Player.SETUP_VIEW_COMPLETE` is sent, so a parent that
  // answers it with `play` misses no event. The handle is ready by then, too, because React sets
  // it before it runs effects.
  useEffect(() => {
    const subscriptions = [
      player.addListener('sourceLoad', () => send('Player.EVENT_INIT')),
      player.addListener('playingChange', ({ isPlaying }) => {
        send(isPlaying ? 'Player.EVENT_PLAY_STREAM' : 'Player.EVENT_PAUSE_STREAM');
        report();
      }),
      player.addListener('playToEnd', () => send('Player.EVENT_END_STREAM')),
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error') {
          send('Player.EVENT_ERROR', { isCritical: true, message: error?.message });
        }
        report();
      }),
      player.addListener('timeUpdate', ({ currentTime }) => {
        setTime(currentTime);
        report();
      }),
    ];
    send('Player.SETUP_VIEW_COMPLETE');
    // Without an address the player gets `null` and has nothing to load that could fail, so the
    // error is sent from here.
    if (!source.url) {
      send('Player.EVENT_ERROR', { isCritical: true, message: 'The video has no address' });
    }
    return () => {
      subscriptions.forEach((subscription) => subscription.remove());
      // A headset may have started the radio, which sets the mode, while the video was open.
      audioMode.forVideo();
    };
  }, [player, report, send, source]);

  // The result tells whether the press was used. A playing video is paused even in the background,
  // but a paused one starts only while the app is active.
  useEffect(
    () =>
      lendHeadset(() => {
        if (player.playing) player.pause();
        // With the phone in the pocket, or in a car, the press is for the radio.
        else if (AppState.currentState === 'active') player.play();
        else return false;
        return true;
      }),
    [player],
  );

  // The end is exclusive: with cues from 1.5 to 4 and from 4 to 6, the time 4 shows the second
  // one. Where cues overlap, the first in the file wins.
  const cue = areSubtitlesOn
    ? cues.find(({ start, end }) => time >= start && time < end)
    : undefined;
  // The shared choice is for the next videos; only the state makes this one render again.
  const toggleSubtitles = (): void => {
    subtitleChoice.set(!areSubtitlesOn);
    setSubtitlesOn(!areSubtitlesOn);
  };

  return (
    <View style={[styles.frame, { paddingRight: right, paddingLeft: left }]}>
      <VideoView player={player} nativeControls contentFit="contain" style={styles.video} />
      {cue ? (
        <View pointerEvents="none" style={styles.subtitles}>
          <Text style={styles.subtitle}>{cue.text}</Text>
        </View>
      ) : null}
      <VideoBar
        title={source.title}
        hasSubtitles={cues.length > 0}
        areSubtitlesOn={areSubtitlesOn}
        onToggleSubtitles={toggleSubtitles}
        onClose={() => setFullscreen(false)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // The bar comes last, so that it is above the video where they overlap.
  frame: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'column-reverse',
    backgroundColor: '#000000',
  },
  video: { flex: 1 },
  subtitles: { position: 'absolute', right: 24, bottom: 72, left: 24, alignItems: 'center' },
  subtitle: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    fontSize: 17,
    textAlign: 'center',
    color: '#ffffff',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
});
