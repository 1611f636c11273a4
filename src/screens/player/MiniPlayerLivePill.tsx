/*
 * Draws the small live marker and the sound indicator of the bar, and decides what a tap on the
 * marker does. The track state is condensed into one flag, playing live, which picks both the look
 * of the pill and the first branch of the press handler. Otherwise the handler reports that there
 * are no streams, gives up, lets the listener choose a stream, or loads the heard one again. The
 * sheet for that choice is rendered beside the pill, and a ref made in the outer component
 * connects it with the handler.
 */
import { memo, type RefObject, useRef } from 'react';
import { Pressable, View } from 'react-native';
import { CDSStreamTypeEnum } from '@/api/model';
import { useSingleTap } from '@/components/controls/secondTap';
import { touchMargin } from '@/components/controls/touchMargin';
import { animateMaxiPlayerUp } from '@/components/player/maxiPlayerMotion';
import { useModalContext } from '@/components/player/ModalContext';
import {
  type ActionSheetHandle,
  NewActionSheetStreams,
} from '@/components/player/NewActionSheetStreams';
import { CustomText } from '@/components/text/CustomText';
import {
  selectGeneralScreenA11yTexts,
  selectMaxiPlayerScreenTexts,
} from '@/config/screenSelectors';
import { showNoLivestreams, tellAndReport } from '@/config/userMessages';
import { useCurrentTrack, useTrackState } from '@/player/hooks';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { refuseStart } from '@/player/playing/startRule';
import {
  hasSelectedStream,
  isEventStream,
  useSelectedStream,
  useStationStreamsQuery,
} from '@/player/radio/streams';
import { useAppSelector } from '@/store/hooks';
import { getTextColorOn } from '@/theme/contrast';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { SoundIndicator } from './SoundIndicator';

/** The current stream, even if another one is selected. */
const useHeardStream = () => {
  const { currentTrack } = useCurrentTrack();
  const { data: streams } = useStationStreamsQuery();
  // Undefined while the query has no data, and also when the current track is none of the
  // station's streams, so callers must handle a missing stream.
  return streams?.find(({ uuid }) => uuid === currentTrack?.uuid);
};

/**
 * The press handler returns nothing, so no caller could catch a failed load. The rejection has to
 * end here.
 */
const reportFailure = (error: unknown): void => {
  tellAndReport(error, {
    topic: 'MiniPlayerLivePillTemplate:handlePress',
    extra: { file: 'MiniPlayerLivePillTemplate', location: 'handlePress' },
  });
};

/**
 * The order of the branches matters: each one relies on the earlier ones having failed. Both
 * streams are read during render, so a tap acts on the values of the last render.
 */
const usePress = (isPlayingLive: boolean, showStreams: () => void) => {
  const { modalValueRef } = useModalContext();
  const selectedStream = useSelectedStream();
  const heardStream = useHeardStream();
  return (): void => {
    if (isPlayingLive) {
      animateMaxiPlayerUp(modalValueRef);
    } else if (!selectedStream) {
      showNoLivestreams();
    } else if (refuseStart()) {
      // Asked only once a start is due, so opening the full player above is never refused. A
      // refusal ends the tap before any sheet or load.
      return;
    } else if (!isEventStream(heardStream) && !hasSelectedStream()) {
      // The listener has to choose first if no stream was selected yet, unless an event stream is
      // being heard: that one is loaded again without asking.
      showStreams();
    } else if (heardStream) {
      // Loads what is heard, not what is selected, so a tap doesn't switch to another stream. If
      // the heard stream wasn't found, the tap does nothing.
      loadStreamToPlayer(heardStream, { playAfterLoading: true }).catch(reportFailure);
    }
  };
};

/** Shows whether the listener hears the live programme, and returns a delayed stream to it. */
export const MiniPlayerLivePill = memo(() => {
  const { isPlaying, isLoading, isDelayed } = useTrackState();
  const { currentTrack } = useCurrentTrack();
  const streamSheet = useRef<ActionSheetHandle>(null);
  // Loading counts as live, a delay doesn't: playing with a delay gives false, loading without one
  // gives true.
  const isPlayingLive = (isPlaying || isLoading) && !isDelayed;
  // The ref is read at the tap, not during render. The sheet is mounted only for a live stream,
  // hence the optional call.
  const handlePress = usePress(isPlayingLive, () => streamSheet.current?.show());
  return (
    <MiniPlayerLivePillTemplate
      isPlaying={isPlaying}
      isPlayingLive={isPlayingLive}
      isLiveStream={currentTrack?.streamType === CDSStreamTypeEnum.Live}
      handlePress={handlePress}
      actionSheetRef={streamSheet}
    />
  );
});
MiniPlayerLivePill.displayName = 'MiniPlayerLivePill';

type TemplateProps = {
  isPlaying: boolean;
  isPlayingLive: boolean;
  isLiveStream: boolean;
  handlePress: () => void;
  actionSheetRef: RefObject<ActionSheetHandle | null>;
};

const MiniPlayerLivePillTemplate = (props: TemplateProps) => {
  const { isPlaying, isPlayingLive, isLiveStream, actionSheetRef } = props;
  const handlePress = useSingleTap(props.handlePress);
  const { liveStreamPillLive } = useAppSelector(selectMaxiPlayerScreenTexts);
  const a11yTexts = useAppSelector(selectGeneralScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  // Must stay below the hooks, because React needs the same hooks in each render. While nothing
  // plays, pill, indicator and sheet are all unmounted.
  if (!isPlaying) return null;
  return (
    <View style={styles.row}>
      {isLiveStream ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={
            isPlayingLive ? a11yTexts.LiveStreamPillPlaying : a11yTexts.LiveStreamPill
          }
          {...touchMargin(8)}
          onPress={handlePress}
          style={styles.touchArea}
          testID={isPlayingLive ? 'live-pill' : 'live-pill-delayed'}
        >
          <View style={[styles.pill, isPlayingLive ? styles.filled : null]}>
            <CustomText.Bold style={[styles.text, isPlayingLive ? styles.filledText : null]}>
              {liveStreamPillLive.toUpperCase()}
            </CustomText.Bold>
            {isPlayingLive ? null : <View style={styles.strike} />}
          </View>
        </Pressable>
      ) : null}
      <View style={styles.indicator}>
        <SoundIndicator width={16} height={16} />
      </View>
      {isLiveStream ? <NewActionSheetStreams playAfterSelection newRef={actionSheetRef} /> : null}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors }, calcFS }) => {
  const size = calcFS(11);
  // Derives the text colour from the same background it fills, so a station that changes the fill
  // can't forget the text.
  const fill = (backgroundColor: string) => ({
    filled: { backgroundColor, borderColor: backgroundColor },
    filledText: { color: getTextColorOn(backgroundColor, colors) },
  });
  return {
    default: {
      row: { flexDirection: 'row', alignItems: 'center' },
      touchArea: { height: 28, justifyContent: 'center' },
      pill: {
        height: 26,
        justifyContent: 'center',
        paddingHorizontal: 8,
        borderWidth: 1,
        borderRadius: 13,
        borderColor: colors.foreground,
        overflow: 'hidden',
      },
      ...fill(colors.primaryColor),
      text: {
        color: colors.foreground,
        fontSize: size,
        lineHeight: 1.2 * size,
        letterSpacing: 1,
        textAlign: 'center',
      },
      strike: {
        position: 'absolute',
        top: 11,
        alignSelf: 'center',
        width: 33,
        height: 3,
        backgroundColor: colors.foreground,
        transform: [{ rotate: '-75deg' }],
      },
      indicator: {
        width: 24,
        height: 24,
        marginLeft: 5,
        alignItems: 'center',
        justifyContent: 'center',
      },
    },
    orbela: fill(colors.live),
    qrx3: fill(colors.secondaryColor),
    qrx4: fill(colors.secondaryColor),
  };
});
