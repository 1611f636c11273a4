/*
 * Shows a button with the picture of the stream being played and a chevron for the list of
 * streams. The current track is looked up among the station's streams by uuid, and the picture's
 * address is derived from the match. The parent owns the open state: it passes isExpanded and the
 * chevron's animated style, and gets presses back through onPress. When isExpanded falls back to
 * false, an effect cleanup returns the accessibility focus to this button.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import { Pressable, View, type ViewStyle } from 'react-native';
import { getStreamImages } from '@/api/images';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { useSingleTap } from '@/components/controls/secondTap';
import { CustomImage } from '@/components/images/FallbackImage';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMaxiPlayerScreenTexts } from '@/config/screenSelectors';
import { Animated } from '@/platform/motion';
import { type AnimatedStyle } from '@/platform/motion/types';
import { useCurrentTrack } from '@/player/hooks';
import { useStationStreamsQuery } from '@/player/radio/streams';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type Props = {
  onPress: () => void;
  isExpanded: boolean;
  /** Rotates the chevron with the list. */
  iconStyle: AnimatedStyle<ViewStyle>;
  /**
   * Sets the height of button and picture, and the least width of the chevron's box.
   */
  height: number;
};

/** Shows the current stream; opens and closes the list of all streams. */
export const StreamPicker = ({ onPress, isExpanded, iconStyle, height }: Props) => {
  const { currentTrack } = useCurrentTrack();
  const { data: streams = [] } = useStationStreamsQuery();
  const { streamSelectedHeader } = useAppSelector(selectMaxiPlayerScreenTexts);
  const styles = useThemedStyles(createStyles, { height });
  const ref = useRef<ComponentRef<typeof Pressable>>(null);

  // The list takes the focus with it when it closes.
  useEffect(() => {
    // Read while the list opens, because React may already have cleared the ref when the cleanup
    // runs. The cleanup belongs to the expanded state only, so the first render, with the list
    // closed, moves no focus.
    const picker = ref.current;
    return isExpanded ? () => void setAccessibilityFocus(picker) : undefined;
  }, [isExpanded]);

  // A track that is no station stream falls back to the first stream; until the query has data
  // this is undefined, hence the optional chaining below.
  const stream = streams.find(({ uuid }) => uuid === currentTrack?.uuid) ?? streams[0];
  // With || an empty string counts as missing too: a stationTag of '' moves on to the teaser
  // picture. The result is also the image's key, so a new address mounts a new image.
  const uri =
    stream?.parameters?.stationTag ||
    stream?.teaser?.image?.baseUrl ||
    getStreamImages(stream).artwork;
  return (
    <Pressable
      ref={ref}
      accessibilityRole="button"
      accessibilityLabel={streamSelectedHeader}
      aria-expanded={isExpanded}
      onPress={useSingleTap(onPress)}
      style={({ pressed }) => [styles.picker, pressed ? styles.pressed : null]}
      testID="stream-picker"
    >
      <CustomImage key={uri} source={{ uri }} resizeMode="cover" containerStyle={styles.image} />
      <View style={styles.chevronBox}>
        <Animated.View style={iconStyle}>
          <IconFont name={ICON_FONT.CHEVRON_LIGHT_DOWN} style={styles.chevron} />
        </Animated.View>
      </View>
    </Pressable>
  );
};

type StyleParams = StyleFactoryParams & { height: number };

/**
 * Only tablets grow with the text: a textFactor of 1.5 gives a growth of 0.5, so the picture is 55
 * + 4 = 59 wide and the chevron 20 + 3 = 23. Phones stay at 50 and 20.
 */
const createStyles = createStationStyle(({ theme, textFactor, isTablet, height }: StyleParams) => {
  const growth = textFactor - 1;
  return {
    default: {
      picker: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        height,
        minWidth: 100,
        borderRadius: 5,
        overflow: 'hidden',
        borderWidth: 1,
        borderColor: theme.colors.greyLight,
        backgroundColor: 'white',
      },
      pressed: { opacity: 0.8 },
      image: { width: isTablet ? 55 + 8 * growth : 50, height },
      chevronBox: { flex: 1, minWidth: height, alignItems: 'center', justifyContent: 'center' },
      chevron: { color: 'black', fontSize: isTablet ? 20 + 6 * growth : 20 },
    },
    vivanto: { picker: { borderRadius: 0 } },
  };
});
