import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useCallback, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { audioMode } from '../audio/audioMode';
import { useLatestRef } from '../shared/useLatestRef';
import { initialVideoState, readVideoSource, type VideoSource } from './parse';
import { subtitleChoice } from './subtitleChoice';
import type { VideoEventType, VideoPlayerViewProps } from './types';
import { VideoBar } from './VideoBar';
import { parseSubtitles, type SubtitleCue } from './vtt';

/** The system's player draws only subtitles that are part of the video. */
const useCues = (address: string | undefined): SubtitleCue[] => {
  const [cues, setCues] = useState<SubtitleCue[]>([]);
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

const finite = (value: number): number => (Number.isFinite(value) ? value : 0);

const readState = (player: VideoPlayer, source: VideoSource, isFullscreen: boolean) => ({
  ...initialVideoState,
  isPlaying: player.playing,
  isBuffering: player.status === 'loading',
  isLive: source.isLive,
  isFullscreen,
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
  const source = useMemo(() => readVideoSource(pc, mc), [pc, mc]);
  const [time, setTime] = useState(0);
  const cues = useCues(source.subtitles[0]);
  const [areSubtitlesOn, setSubtitlesOn] = useState(subtitleChoice.get);
  const isFullscreen = useRef(false);
  const handlers = useLatestRef({ onPlayerEvent, onStateChanged });

  const player = useVideoPlayer(source.url || null, (created) => {
    created.timeUpdateEventInterval = 0.5;
    // A live video starts at the live position; 0 would be hours ago.
    if (!source.isLive) created.currentTime = source.startSeconds;
    audioMode.forVideo();
  });

  const send = useCallback(
    (type: VideoEventType, payload: object = {}): void => {
      handlers.current.onPlayerEvent?.({ type, payload: JSON.stringify(payload) });
    },
    [handlers],
  );

  const report = useCallback((): void => {
    handlers.current.onStateChanged?.(readState(player, source, isFullscreen.current));
  }, [player, source, handlers]);

  const setFullscreen = useCallback(
    (on: boolean): void => {
      if (isFullscreen.current !== on) {
        isFullscreen.current = on;
        send('Player.TOGGLE_FULLSCREEN', { fullscreen: on });
        report();
      }
    },
    [report, send],
  );

  useImperativeHandle(
    ref,
    () => ({ play: () => player.play(), stop: () => player.pause(), setFullscreen }),
    [player, setFullscreen],
  );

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
    if (!source.url) {
      send('Player.EVENT_ERROR', { isCritical: true, message: 'The video has no address' });
    }
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player, report, send, source]);

  const cue = areSubtitlesOn
    ? cues.find(({ start, end }) => time >= start && time < end)
    : undefined;
  const toggleSubtitles = (): void => {
    subtitleChoice.set(!areSubtitlesOn);
    setSubtitlesOn(!areSubtitlesOn);
  };

  return (
    <View style={styles.frame}>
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
