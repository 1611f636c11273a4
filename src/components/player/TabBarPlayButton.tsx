/*
 * Draws the play button and decides what a press means. The exported component reads the track and
 * its state, passes them to the template for drawing, and gets its press handler from a hook that
 * checks in a fixed order: a pending start, no track, a missing region, a refused start, then the
 * toggle. The sheet for choosing a region is mounted beside the button and opened through a ref
 * shared by both components.
 */
import { voidPromise } from '@radio/toolkit';
import { memo, type RefObject, useRef } from 'react';
import { ActivityIndicator, type StyleProp, Pressable, View, type ViewStyle } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { markBox } from '@/components/controls/markChosen';
import { useSingleTap } from '@/components/controls/secondTap';
import { placeholderTranslator } from '@/config/placeholders';
import { selectMaxiPlayerScreenA11yTexts } from '@/config/screenSelectors';
import { tellAndReport } from '@/config/userMessages';
import { requestAndroidBatteryOptimization } from '@/player/playing/batteryPrompt';
import { giveUpStart, togglePlay } from '@/player/playing/facade';
import { useTrackIsLoading, useTrackIsPlaying } from '@/player/hooks';
import { isStartAwaited } from '@/player/playing/playRequest';
import { trackStopsOnPause } from '@/player/predicates';
import { refuseStart } from '@/player/playing/startRule';
import { isRegionMissing } from '@/player/radio/streams';
import { CurrentTrackObservable, isWanted } from '@/player/subjects';
import { type PlayerTrack } from '@/player/types';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { type ActionSheetHandle, NewActionSheetStreams } from './NewActionSheetStreams';
import { useHandlePressPlayLiveStream } from './useHandlePressPlayLiveStream';

type TabBarPlayButtonProps = {
  size?: number;
  style?: StyleProp<ViewStyle>;
  isTabBar?: boolean;
};

/**
 * The returned function rejects when giving up or toggling fails, so its caller must catch.
 */
const usePress = (track: PlayerTrack | null, showStreams: () => void): (() => Promise<void>) => {
  const startLiveStream = useHandlePressPlayLiveStream(showStreams);

  return async () => {
    // The button shows that something starts, so a press must not start the track of the screens.
    if (isStartAwaited()) {
      await giveUpStart();
      return;
    }
    if (!track) {
      // This path makes its own checks for a stream, a refusal and a region, and reports its own
      // failures. It isn't awaited, so the press counts as done at once.
      startLiveStream();
      return;
    }
    // Read at the time of the press, because the drawn state may be outdated.
    const isStart = !isWanted(track.id);
    // False for a press that stops a running live stream, so stopping never opens the sheet or
    // asks about the battery.
    const isStartingLive = track.streamType === 'live' && isStart;
    // Comes before the toggle, because otherwise the stream would start before the listener has
    // chosen a region. The sheet is drawn with `playAfterSelection`, so this press ends here.
    if (isStartingLive && isRegionMissing(track.uuid)) {
      showStreams();
      return;
    }
    if (refuseStart(track)) return;
    // Not awaited: playback is requested without waiting for this to finish.
    if (isStartingLive) voidPromise(requestAndroidBatteryOptimization());
    // A track that stops on pause is reset and forced only when the press starts it. Pressing it
    // again while it is wanted gives false, as does a track that can be paused, which therefore
    // isn't reset when it resumes.
    const isFreshStart = isStart && trackStopsOnPause(track);
    await togglePlay(track, {
      stopOnPause: trackStopsOnPause(track),
      resetTrack: isFreshStart,
      forceStart: isFreshStart,
    });
  };
};

/** The screen-reader label: what a press does. */
const usePlayLabel = (track: PlayerTrack | null, isOn: boolean): string => {
  const texts = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  // Without a track the placeholder for the title is filled with an empty text.
  const title = track?.title ?? '';
  // Must ask the same predicate as the press and the icon, or the spoken label would promise a
  // pause where the press stops.
  if (trackStopsOnPause(track)) {
    return isOn ? texts.playButtonLiveStop : placeholderTranslator(texts.playButtonLive, { title });
  }
  return isOn ? texts.playButtonPause : placeholderTranslator(texts.playButton, { title });
};

/** The one round play button: starts, pauses or stops whatever the current track is. */
export const TabBarPlayButton = memo((props: TabBarPlayButtonProps) => {
  const track = useObservable(CurrentTrackObservable);
  const isPlaying = useTrackIsPlaying();
  const isLoading = useTrackIsLoading();
  const streamSheet = useRef<ActionSheetHandle>(null);
  // The ref is read when the sheet is needed, not while drawing, since it is still null during the
  // first render.
  const handlePress = usePress(track, () => streamSheet.current?.show());
  const onPress = (): void => {
    // The pressable ignores the promise, so a failure not caught here would be an unhandled
    // rejection and the listener would hear nothing of it.
    handlePress().catch((error: unknown) => {
      tellAndReport(error, { topic: 'TabBarPlayButton:onPress' });
    });
  };
  return (
    <TabBarPlayButtonTemplate
      {...props}
      onPress={onPress}
      isPlaying={isPlaying}
      isLoading={isLoading}
      stopOnPress={trackStopsOnPause(track)}
      accessibilityPlayButton={usePlayLabel(track, isPlaying || isLoading)}
      actionSheetRef={streamSheet}
    />
  );
});
TabBarPlayButton.displayName = 'TabBarPlayButton';

type TemplateProps = TabBarPlayButtonProps & {
  onPress: () => void;
  isPlaying: boolean;
  isLoading: boolean;
  /**
   * Chooses between the stop and the pause icon; it has no effect while the button shows play or
   * the spinner.
   */
  stopOnPress: boolean;
  accessibilityPlayButton: string;
  actionSheetRef: RefObject<ActionSheetHandle | null>;
};

const TabBarPlayButtonTemplate = ({ size = 60, isTabBar = false, ...props }: TemplateProps) => {
  const { isPlaying, isLoading, stopOnPress, actionSheetRef } = props;
  // The styles depend on both values: a size of 60 gives a radius of 30 and an icon of 30, while
  // in the tab bar the icon is 30 at any size.
  const styles = useThemedStyles(createStyles, { size, isTabBar });
  const playingIcon = stopOnPress ? ICON_FONT.STOP : ICON_FONT.PAUSE;
  return (
    <View style={[isTabBar ? { width: size } : null, props.style]}>
      <Pressable
        accessible
        accessibilityRole="button"
        accessibilityLabel={props.accessibilityPlayButton}
        accessibilityState={{ busy: isLoading }}
        {...markBox}
        testID={isTabBar ? 'tabbar-play-button' : 'play-button'}
        style={styles.button}
        onPress={useSingleTap(props.onPress)}
      >
        {isLoading ? (
          <ActivityIndicator size="small" color={styles.spinner.color} />
        ) : (
          <IconFont name={isPlaying ? playingIcon : ICON_FONT.PLAY} style={styles.icon} />
        )}
      </Pressable>
      <NewActionSheetStreams playAfterSelection newRef={actionSheetRef} />
    </View>
  );
};

type StyleParams = StyleFactoryParams & { size: number; isTabBar: boolean };

const createStyles = createStationStyle(({ theme, size, isTabBar }: StyleParams) => {
  const { primaryColor, secondaryColor, foregroundInvert } = theme.colors;
  // Shared by the stations below: three take the button and the icon colour, `qrx5` takes the
  // button colour alone.
  const secondary = { button: { backgroundColor: secondaryColor } };
  const black = { icon: { color: 'black' } };
  return {
    default: {
      button: {
        width: size,
        height: size,
        borderRadius: size / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: primaryColor,
      },
      icon: { color: 'white', fontSize: isTabBar ? 30 : size / 2 },
      spinner: { color: foregroundInvert },
    },
    orbela: { ...secondary, ...black },
    qrx3: { ...secondary, ...black },
    qrx4: { ...secondary, ...black },
    qrx5: secondary,
  };
});
