import { useMemo } from 'react';
import { Platform, View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useDimensions } from '@/components/layout/layout';
import { maxiPlayerPanResponder } from './maxiPlayerDrag';
import { useMaxiPlayerClose } from '@/components/player/maxiPlayerMotion';
import { useModalContext } from '@/components/player/ModalContext';
import { dragArea, pressWithoutPointer } from './browserDrag';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAnimatedStyle } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getHeaderSizes } from './headerSizes';
import { StreamPicker } from './StreamPicker';

type Props = {
  hasStreamPicker: boolean;
  isStreamListOpen: boolean;
  /** 0: the stream list is closed, 1: open. */
  streamListProgress: SharedValue<number>;
  onPressPicker: () => void;
};

/** Closes the player by a tap or a drag downwards. */
export const MaxiPlayerHeader = (props: Props) => {
  const { hasStreamPicker, isStreamListOpen, streamListProgress, onPressPicker } = props;
  const { modalValueRef } = useModalContext();
  const { isTablet, windowSize } = useDimensions();
  const { height } = windowSize;
  const { panHandlers } = useMemo(
    () => maxiPlayerPanResponder(modalValueRef, height),
    [height, modalValueRef],
  );
  const styles = useThemedStyles(createStyles);
  const { secondRow } = getHeaderSizes(isTablet, useAppSelector(getTextFactor));
  const chevronStyle = useAnimatedStyle(() => ({
    transform: [{ rotateX: `${streamListProgress.get() * 180}deg` }],
  }));
  return (
    <View {...panHandlers} style={styles.header} testID="maxi-player-header">
      <View style={styles.firstRow}>
        <CloseButton />
      </View>
      {hasStreamPicker ? (
        <View style={styles.secondRow}>
          <StreamPicker
            onPress={onPressPicker}
            isExpanded={isStreamListOpen}
            iconStyle={chevronStyle}
            height={secondRow}
          />
        </View>
      ) : null}
    </View>
  );
};

/** A touch on it is one on the header; only keys and screen readers need a button. */
const CloseButton = () => {
  const { closeAudioPlayer } = useAppSelector(selectGeneralScreenA11yTexts);
  const close = useMaxiPlayerClose();
  const styles = useThemedStyles(createStyles);
  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={closeAudioPlayer}
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={close}
      onAccessibilityTap={close}
      {...(Platform.OS === 'web' ? { tabIndex: 0, ...pressWithoutPointer(close) } : null)}
      style={styles.iconBox}
      testID="close-player"
    >
      <IconFont name={ICON_FONT.CHEVRON_BOLD_DOWN} style={styles.icon} />
    </View>
  );
};

const createStyles = createStationStyle(({ theme, isLandscape, isTablet, textFactor }) => {
  const { colors, padding } = theme;
  const { firstRow, secondRow } = getHeaderSizes(isTablet, textFactor);
  return {
    default: {
      header: {
        width: '100%',
        maxWidth: isLandscape ? undefined : 648,
        alignSelf: 'center',
        paddingHorizontal: isLandscape ? 2 * padding.xlarge : padding.xlarge,
        ...dragArea,
      },
      firstRow: { height: firstRow, alignItems: 'center', justifyContent: 'center' },
      secondRow: { height: secondRow, flexDirection: 'row', justifyContent: 'flex-end' },
      iconBox: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
      icon: { color: colors.foreground, fontSize: 22 },
    },
    orbela: { iconBox: { width: 30, height: 30 } },
  };
});
