/*
 * Lists the station's streams as rows to choose from, with a close button at the end. The rows
 * come from the streams query, sorted by type, and each gets its own press handler that loads the
 * stream into the player and starts it. The handler answers with a boolean, which StreamSelectItem
 * hands on to its play logic. Closing is left to the parent through onPressClose; choosing a
 * stream does not call it.
 */
import { Pressable, ScrollView } from 'react-native';
import { CDSStreamTypeEnum } from '@/api/model';
import { CustomText } from '@/components/text/CustomText';
import { useSingleTap } from '@/components/controls/secondTap';
import { selectMaxiPlayerScreenTexts } from '@/config/screenSelectors';
import { tellAndReport } from '@/config/userMessages';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { refuseStart } from '@/player/playing/startRule';
import { useStationStreamsQuery } from '@/player/radio/streams';
import { type StationStream } from '@/player/types';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { StreamSelectItem } from './StreamSelectItem';

/**
 * Takes the stream first and returns the handler for its row, so nothing is loaded while
 * rendering. The promise gives true only once loading has finished; a refusal and a failure both
 * give false, and a loading error is reported here instead of rejecting.
 */
const handlePressStream = (stream: StationStream) => async (): Promise<boolean> => {
  // Has to come before loading, since a refused start must leave the player's current stream
  // alone.
  if (refuseStart()) return false;
  try {
    // Without await a failed load would slip past the catch block, and true would be returned too
    // early.
    await loadStreamToPlayer(stream, { playAfterLoading: true, isGeneric: false });
    return true;
  } catch (error) {
    tellAndReport(error, { topic: 'StreamSelect:handlePressStream' });
    return false;
  }
};

/** All streams of the station: first the live ones, then the music channels. */
export const StreamSelect = ({ onPressClose }: { onPressClose: () => void }) => {
  const { data: streams = [] } = useStationStreamsQuery();
  const { streamSelectedHeader } = useAppSelector(selectMaxiPlayerScreenTexts);
  const styles = useThemedStyles(createStyles);
  // Keeps the order of the query within one type.
  const ofType = (type: CDSStreamTypeEnum) =>
    streams.filter(({ streamType }) => streamType === type);
  // Loop B, live A, loop C become A, B, C. A stream of neither type gets no row. Without data both
  // parts are empty, and only header and close button remain.
  const rows = [...ofType(CDSStreamTypeEnum.Live), ...ofType(CDSStreamTypeEnum.Loop)];
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.content} testID="stream-select">
      <CustomText.Bold accessibilityRole="header" style={styles.header}>
        {streamSelectedHeader}
      </CustomText.Bold>
      {rows.map((stream) => (
        <StreamSelectItem
          key={stream.uuid}
          stream={stream}
          handlePressStream={handlePressStream(stream)}
        />
      ))}
      <Pressable
        accessibilityRole="button"
        onPress={useSingleTap(onPressClose)}
        style={({ pressed }) => [styles.close, pressed ? styles.pressed : null]}
      >
        <CustomText.Bold style={styles.closeText}>Schließen</CustomText.Bold>
      </Pressable>
    </ScrollView>
  );
};

/**
 * The bottom padding adds the device's inset, so the close button can be scrolled clear of the
 * screen's edge.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, padding, fonts } = theme;
  return {
    default: {
      scroll: { flex: 1, width: '100%' },
      content: {
        width: '100%',
        maxWidth: 600,
        alignSelf: 'center',
        paddingHorizontal: padding.main,
        paddingBottom: insets.bottom + padding.xlarge,
      },
      header: {
        paddingHorizontal: padding.main,
        paddingVertical: padding.main,
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.large),
      },
      close: {
        alignSelf: 'center',
        marginTop: padding.xlarge,
        paddingHorizontal: padding.xlarge,
        paddingVertical: padding.main,
        borderWidth: 1,
        borderRadius: 40,
        borderColor: colors.foreground,
      },
      pressed: { opacity: 0.7 },
      closeText: { color: colors.foreground, fontSize: calcFS(fonts.sizes.base) },
    },
    vivanto: {
      header: {
        alignSelf: 'flex-start',
        marginBottom: padding.main,
        paddingVertical: padding.small,
        backgroundColor: colors.highlight,
        color: colors.foregroundInvert,
        textTransform: 'uppercase',
      },
      close: { borderRadius: 0 },
      closeText: { textTransform: 'uppercase' },
    },
  };
});
