/*
 * Shows one video in a black layer over the app, controlled by the store: the wrapper mounts the
 * player while the item has a source, and closing puts an empty item back. The player view gets
 * its settings as strings and answers with events and states, which start playback, silence the
 * radio or close the layer. Effects bound to the item cancel a pending close, forget a lost radio
 * stream and follow the sleep timer, because a new item can replace the old one without a remount.
 */
import { sentryHelper, voidPromise } from '@radio/toolkit';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TapCover } from '@/components/controls/TapCover';
import { SnackBar } from '@/components/notices/SnackBar';
import { VIDEO_POSTER_URL } from '@/config/buildSettings';
import { deviceFacts } from '@/platform/deviceFacts';
import { orientation } from '@/platform/orientation';
import { ZnvPlayerView } from '@/platform/video';
import { initialVideoState, parse } from '@/platform/video/parse';
import type { PlayerViewEvent, VideoPlayerHandle, VideoPlayerState } from '@/platform/video/types';
import { stop } from '@/player/playing/facade';
import { forgetLostStream } from '@/player/playing/lostStream';
import { playbackOnlyInWifiMessage } from '@/player/playing/messages';
import {
  FellAsleep$,
  getActivity,
  PlayerIsDisabledWifiObservable,
  PlayerState$,
} from '@/player/subjects';
import type { HeadlessVideoItem } from '@/player/types';
import {
  buildMediaCollectionString,
  buildPlayerConfigString,
  getMimeType,
} from '@/player/media/videoConfig';
import { usePassingLayer, VideoPlayerIsReady$ } from '@/signals/layers';
import { showSnackbar } from '@/signals/snackbar';
import { useObservableEffect } from '@/signals/useObservable';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  selectHeadlessState,
  setHeadlessPlayerItem,
} from '@/store/slices/videoPlayerRegistrySlice';

/** How long a video stays open after an error. */
const CLOSE_AFTER_ERROR_MS = 1000;
/** The message stays for a while after the video has closed. */
const ERROR_MESSAGE_MS = CLOSE_AFTER_ERROR_MS + 2000;

const pluginData = { 'jumpmarks@all': { chapterArray: [], refreshSeconds: 0 } };

/**
 * Without metadata the video counts as a recording and starts at second 0.
 */
const buildConfig = ({ metaData }: HeadlessVideoItem): string =>
  buildPlayerConfigString({
    live: metaData?.isLiveStream ?? false,
    vodStartSeconds: metaData?.seek ?? 0,
    isEmbedded: false,
  });

const buildCollection = ({ source, metaData, subtitles }: HeadlessVideoItem): string =>
  buildMediaCollectionString({
    src: source?.uri,
    posterSrc: metaData?.previewImageUrl ?? VIDEO_POSTER_URL,
    title: metaData?.title ?? 'Video',
    live: metaData?.isLiveStream === true,
    mimeType: getMimeType(source?.uri ?? ''),
    subtitles,
    pluginData,
  });

const stopAudio = (): void => {
  // Audio that is still loading counts as sound too; otherwise it could start under the video.
  const isSilent = PlayerState$.value.isStopped && !getActivity().isLoading;
  if (!isSilent) voidPromise(stop());
};

/**
 * The app rotates on phones only while a video in landscape format is open. Tablets are never locked:
 * unlocking one would overrule the listener's own lock.
 */
const useOrientation = (allowLandscape: boolean): void => {
  useEffect(() => {
    if (deviceFacts.isTablet()) return undefined;
    voidPromise(allowLandscape ? orientation.unlock() : orientation.lockPortrait());
    // Runs when the player unmounts and also before the effect runs again, so a phone doesn't stay
    // unlocked after the video has closed.
    return () => voidPromise(orientation.lockPortrait());
  }, [allowLandscape]);
};

/**
 * Event types without an entry leave no breadcrumb. The first two share one text on purpose of the
 * comparison in addBreadcrumb, which recognises a start by its text and so covers both.
 */
const breadcrumbs: Partial<Record<PlayerViewEvent['type'], string>> = {
  'Player.POSTER_FRAME_PRESSED': 'EmbeddedVideoPlayer onStartPlaying',
  'Player.EVENT_INIT': 'EmbeddedVideoPlayer onStartPlaying',
  'Player.EVENT_PAUSE_STREAM': 'TeaserTopPlayer EmbeddedPlayer onPausePlaying',
  'Player.EVENT_END_STREAM': 'TeaserTopPlayer EmbeddedPlayer onStopPlaying',
};

const HeadlessVideo = ({ item, onClose }: { item: HeadlessVideoItem; onClose: () => void }) => {
  const view = useRef<VideoPlayerHandle>(null);
  const lastState = useRef(initialVideoState);
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { top, bottom } = useSafeAreaInsets();
  const playerConfig = useMemo(() => buildConfig(item), [item]);
  const mediaCollection = useMemo(() => buildCollection(item), [item]);
  // Tablets count as landscape whatever the item says. This affects the orientations offered in
  // full screen, as useOrientation returns early on tablets.
  const allowLandscape = item.metaData?.allowLandscape === true || deviceFacts.isTablet();
  useOrientation(allowLandscape);

  // If another video replaces the broken one, it must stay open.
  useEffect(() => () => clearTimeout(closeTimer.current), [item]);

  // The view is stopped before onClose, which empties the store's item and thereby unmounts it;
  // afterwards the ref would be null and the calls would do nothing.
  const close = useCallback((): void => {
    view.current?.stop();
    view.current?.setFullscreen(false);
    onClose();
  }, [onClose]);

  usePassingLayer(true, close);

  useEffect(() => {
    // A radio stream that broke off earlier would otherwise be resumed once the connection is
    // back, during or after the video.
    forgetLostStream();
    // Taken anew for each item. With a timer that ended at 23:00, a video opened at 22:50 is
    // stopped even if the signal comes late, while one opened at 07:00 isn't.
    const openedAt = Date.now();
    // The timer may be late: a video that was opened after its end plays on.
    const sleep = FellAsleep$.subscribe((end) => {
      if (openedAt <= end) view.current?.stop();
    });
    return () => sleep.unsubscribe();
  }, [item]);

  // A film that the listener has sent may be on the device.
  const isStreamed = /^https?:/.test(item.source?.uri ?? '');
  useObservableEffect(PlayerIsDisabledWifiObservable, (isDisabled) => {
    if (!isDisabled || !isStreamed) return;
    close();
    playbackOnlyInWifiMessage();
  });

  const addBreadcrumb = (type: PlayerViewEvent['type']): void => {
    const message = breadcrumbs[type];
    if (!message) return;
    const isStart = message === breadcrumbs['Player.EVENT_INIT'];
    // A start also records the last state the player reported, or the initial one if none has
    // arrived yet.
    const playerState = isStart ? { playerState: JSON.stringify(lastState.current) } : {};
    sentryHelper.addBreadcrumbUserHistory({
      message,
      data: { playerConfig, mediaCollection, ...playerState },
    });
  };

  const handleEvent = ({ type, payload }: PlayerViewEvent): void => {
    addBreadcrumb(type);
    const { fullscreen, isCritical } = parse<{ fullscreen: boolean; isCritical: boolean }>(payload);
    if (type === 'Player.SETUP_VIEW_COMPLETE') {
      // The view can be controlled only through its ref, so full screen and playback wait for the
      // event that reports it as set up.
      view.current?.setFullscreen(true);
      view.current?.play();
    } else if (type === 'Player.TOGGLE_FULLSCREEN') {
      // The layer has no smaller form of the player, so leaving full screen means closing the
      // video.
      if (fullscreen) stopAudio();
      else close();
    } else if (type === 'Player.EVENT_ERROR' && isCritical) {
      showSnackbar('Fehler bei der Wiedergabe', {
        intent: 'info',
        duration: ERROR_MESSAGE_MS,
      });
      // A further critical error restarts the wait instead of adding a second timer: errors at 0
      // and 600 ms close the video at 1600 ms.
      clearTimeout(closeTimer.current);
      closeTimer.current = setTimeout(close, CLOSE_AFTER_ERROR_MS);
    }
  };

  const handleState = (state: VideoPlayerState): void => {
    // Kept in a ref, as breadcrumbs need it but a change must not cause a render.
    lastState.current = state;
    // Buffering already stops the radio, so the two don't overlap when the video begins to sound.
    if (state.isBuffering || state.isPlaying) stopAudio();
  };

  return (
    <View
      accessibilityViewIsModal
      style={[styles.overlay, { paddingTop: top, paddingBottom: bottom }]}
    >
      <View style={styles.player}>
        <ZnvPlayerView
          ref={view}
          pc={playerConfig}
          mc={mediaCollection}
          onPlayerEvent={handleEvent}
          onStateChanged={handleState}
          fullscreenOrientationIOS={allowLandscape ? ['landscape', 'portrait'] : ['portrait']}
        >
          <SnackBar duration={2000} />
        </ZnvPlayerView>
      </View>
    </View>
  );
};

/** The app's only video player: shows the item from the store above all pages. */
export const HeadlessVideoWrapper = () => {
  const item = useAppSelector(selectHeadlessState);
  const dispatch = useAppDispatch();
  // Must stay the same function between renders, because close depends on it and is handed on to
  // usePassingLayer.
  const handleClose = useCallback(() => void dispatch(setHeadlessPlayerItem({})), [dispatch]);
  const isOpen = item.source !== undefined;
  useEffect(() => VideoPlayerIsReady$.next(true), []);
  return (
    <>
      {isOpen ? <HeadlessVideo item={item} onClose={handleClose} /> : null}
      <TapCover isOpen={isOpen} />
    </>
  );
};

const styles = StyleSheet.create({
  // Dark in every theme.
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: 'black',
  },
  player: { flex: 1 },
});
