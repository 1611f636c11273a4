/*
 * Lays out the strip at the top of the player: the close button, the cast button with the name of
 * a connected device, and at the right end either the stream picker or the more button. The state
 * of the stream list belongs to the parent; the header only reports a press and turns the chevron
 * by the shared progress value. The pan handlers lie on the outer view, so a drag can also start
 * beside the buttons. The sizes decide between one row and two, and the device name builds its
 * styles from the same sizes.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { useAnimatedStyle } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { GoogleCastState$ } from '@/player/subjects';
import { useObservableValue } from '@/signals/useObservable';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { dragArea } from './browserDrag';
import { CastButton } from './cast/CastButton';
import { CloseButton } from './CloseButton';
import { type HeaderSizes, useHeaderSizes } from './playerSizes';
import { maxiPlayerPanResponder, usePanResponder } from './maxiPlayerDrag';
import { MoreButton } from './MoreButton';
import { StreamPicker } from './StreamPicker';

type Props = {
  /**
   * Chooses StreamPicker or MoreButton; if false, the other three props have no visible effect.
   */
  hasStreamPicker: boolean;
  /**
   * Changes as soon as the picker is pressed, while streamListProgress takes the length of the
   * animation to follow.
   */
  isStreamListOpen: boolean;
  /** 0: the stream list is closed, 1: open. */
  streamListProgress: SharedValue<number>;
  onPressPicker: () => void;
};

/** Closes the player by a tap or a drag downwards. */
export const MaxiPlayerHeader = (props: Props) => {
  const { hasStreamPicker, isStreamListOpen, streamListProgress, onPressPicker } = props;
  const panResponder = usePanResponder(maxiPlayerPanResponder);
  const sizes = useHeaderSizes();
  const styles = useThemedStyles(createStyles, sizes);
  // Half a turn over the whole animation: progress 0 gives 0deg, 0.5 gives 90deg with the chevron
  // seen edge-on, and 1 gives 180deg.
  const chevronStyle = useAnimatedStyle(() => ({
    transform: [{ rotateX: `${streamListProgress.get() * 180}deg` }],
  }));
  return (
    <View {...panResponder.panHandlers} style={styles.header} testID="maxi-player-header">
      <View style={styles.firstRow}>
        <CloseButton />
      </View>
      <View style={styles.secondRow} pointerEvents="box-none">
        <View style={styles.output}>
          <CastButton size={sizes.castIcon} />
          <DeviceName />
        </View>
        {hasStreamPicker ? (
          <StreamPicker
            onPress={onPressPicker}
            isExpanded={isStreamListOpen}
            iconStyle={chevronStyle}
            height={sizes.secondRow}
          />
        ) : (
          <MoreButton />
        )}
      </View>
    </View>
  );
};

/** Shows the name of a connected device, so that the listener knows where the sound comes from. */
const DeviceName = () => {
  // Without a connection the result is undefined, even if the state still holds a name. An empty
  // name also draws nothing.
  const name = useObservableValue(GoogleCastState$, ({ connected, deviceName }) =>
    connected ? deviceName : undefined,
  );
  const styles = useThemedStyles(createStyles, useHeaderSizes());
  return name ? (
    <CustomText.Bold numberOfLines={2} style={styles.device} testID="cast-device">
      {name}
    </CustomText.Bold>
  ) : null;
};

type StyleParams = StyleFactoryParams & HeaderSizes;

const createStyles = createStationStyle((params: StyleParams) => {
  // The header is above + secondRow high in both layouts, for example 40 + 48 = 88. With two rows
  // the first row takes up the 40; with one row the padding does, and the first row lies
  // absolutely over the second. There the second row is drawn on top, so its "box-none" is what
  // lets a tap in the middle reach the close button. A row of 48 limits the device name to 48 /
  // 2.4 = 20.
  const { theme, calcFS, isLandscape, above, secondRow, isOneRow } = params;
  const { colors, padding, fonts } = theme;
  return {
    default: {
      header: {
        width: '100%',
        paddingTop: isOneRow ? above : 0,
        maxWidth: isLandscape ? undefined : 648,
        alignSelf: 'center',
        paddingHorizontal: isLandscape ? 2 * padding.xlarge : padding.xlarge,
        ...dragArea,
      },
      firstRow: {
        height: isOneRow ? secondRow : above,
        alignItems: 'center',
        justifyContent: 'center',
        ...(isOneRow ? { position: 'absolute', top: above, left: 0, right: 0 } : null),
      },
      secondRow: { height: secondRow, flexDirection: 'row', justifyContent: 'space-between' },
      // In a single row the name must end before the chevron.
      output: {
        flexShrink: 1,
        flexDirection: 'row',
        alignItems: 'center',
        maxWidth: isOneRow ? '44%' : undefined,
      },
      device: {
        flexShrink: 1,
        // In a browser a long word would otherwise run under the chevron.
        minWidth: 0,
        marginHorizontal: padding.small,
        color: colors.foreground,
        // Two lines fit into the row, also with large text.
        fontSize: Math.min(
          calcFS(isOneRow ? fonts.sizes.xsmall : fonts.sizes.base),
          secondRow / 2.4,
        ),
      },
    },
  };
});
