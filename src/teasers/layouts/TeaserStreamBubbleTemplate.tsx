/*
 * Draws one station bubble as four stacked views, centred in a box of the ring's full size: halo,
 * picture, badge and button, later ones on top. The styles hold the sizes for the carousel's
 * middle, and `useBubbleMotion` scales and shifts the views from there. Playing and active state
 * light the ring and free the button from `passive`; the beat also depends on the animation
 * setting and on whether the page is covered.
 */
import { View } from 'react-native';
import { getTeaserDefaultImage } from '@/api/images';
import { useAnimations } from '@/components/a11y/screenReader';
import { CustomImage } from '@/components/images/FallbackImage';
import { useIsPageCovered } from '@/components/layout/coveredPage';
import { Animated } from '@/platform/motion';
import { useTrackIsPlaying } from '@/player/hooks';
import { markFrame } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { aboveRing, BeatingRing } from '@/teasers/parts/BeatingRing';
import { useBubbleMotion } from './bubbleMotion';
import { getBubbleSizes } from './bubbleSizes';
import { passive } from '@/teasers/parts/TeaserCard';
import { BottomRightSlot } from '@/teasers/parts/TeaserParts';
import { type TeaserTemplateProps } from './templateProps';
import { type StreamBubbleProps } from '@/teasers/types';

type BubbleTemplateProps = Partial<StreamBubbleProps> &
  Pick<
    TeaserTemplateProps,
    'buttonBottomRightComponent' | 'buttonBottomRightProps' | 'index' | 'uuid'
  > & { imageUrl?: string };

/** A round picture in a ring, with the station's badge or the play button at its lower left. */
export const TeaserStreamBubbleTemplate = (props: BubbleTemplateProps) => {
  const { animatedOffset, imageUrl, index = 0, isActiveItem = false, stationTag, uuid } = props;
  const isPlaying = useTrackIsPlaying(uuid ?? '');
  const hasMotion = useAnimations();
  const isCovered = useIsPageCovered();
  const styles = useThemedStyles(getStyles);
  // Without `animatedOffset` the distance is 0, so the badge has opacity 0 and the button opacity
  // 1. One slot away it is the other way round, unless the track plays: then the button stays at 1
  // and, being drawn later, lies over the badge.
  const motion = useBubbleMotion({ animatedOffset, index, isPlaying });
  // An active but silent bubble is lit without beating. A playing one stays lit when it is
  // scrolled away, so its button, which stays visible there, doesn't become `passive`.
  const isLit = isPlaying || isActiveItem;
  return (
    <View style={styles.box}>
      <Animated.View style={[styles.halo, passive, motion.halo]}>
        <BeatingRing
          isBeating={hasMotion && isPlaying && !isCovered}
          style={[styles.ring, isLit ? styles.litRing : null]}
        />
      </Animated.View>
      <Animated.View style={[styles.image, passive, motion.image, isPlaying ? aboveRing : null]}>
        {props.isPictureToCome ? null : (
          <CustomImage
            key={imageUrl}
            containerStyle={styles.fill}
            defaultImageUrl={getTeaserDefaultImage('audio')}
            format="square-m"
            source={{ uri: imageUrl }}
            style={styles.picture}
          />
        )}
      </Animated.View>
      {stationTag ? (
        <Animated.View style={[styles.corner, styles.badge, passive, motion.tag]}>
          <CustomImage containerStyle={styles.fill} source={{ uri: stationTag }} />
        </Animated.View>
      ) : null}
      <Animated.View
        {...markFrame}
        style={[styles.corner, styles.button, isLit ? null : passive, motion.button]}
      >
        <BottomRightSlot {...props} />
      </Animated.View>
    </View>
  );
};

const getStyles = createStationStyle(({ theme, isTablet }) => {
  const { colors } = theme;
  // No offsets are set, so the box's centring puts each circle in the middle, and the motion hook
  // counts its shifts from there. On a phone the badge in the middle slot moves 108 / 2 + 6 - 38 /
  // 2 = 41 to the left and 41 down.
  const circle = (size: number) =>
    ({ position: 'absolute', width: size, height: size, borderRadius: size / 2 }) as const;
  // These must be the sizes that the motion hook divides by: on a phone it shrinks the 114 wide
  // ring to 75 / 114, about 0.66, one slot away.
  const { bubble, ring, badge } = getBubbleSizes(isTablet);
  const accentButton = { button: { backgroundColor: colors.secondaryColor } };
  // The station entries name only what differs, so sizes and placement have to come from
  // `default`.
  return {
    default: {
      box: {
        width: ring.middle,
        height: ring.middle,
        alignItems: 'center',
        justifyContent: 'center',
        pointerEvents: 'box-none',
      },
      halo: circle(ring.middle),
      ring: { ...circle(ring.middle), backgroundColor: colors.greyishTwo ?? colors.greyish },
      litRing: { backgroundColor: colors.secondaryColor },
      image: {
        ...circle(bubble.middle),
        overflow: 'hidden',
        backgroundColor: colors.teaserSeparator,
      },
      fill: { width: '100%', height: '100%' },
      // Appears with the picture: on a dark page, empty white circles would dazzle.
      picture: { backgroundColor: 'white' },
      corner: { ...circle(badge.middle), overflow: 'hidden' },
      badge: { borderWidth: 1, borderColor: colors.foregroundInvert },
      button: {
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 3,
        borderColor: colors.appBackground,
        backgroundColor: colors.primaryColor,
      },
    },
    qrx3: accentButton,
    qrx4: accentButton,
    qrx5: accentButton,
    orbela: { ...accentButton, ring: { backgroundColor: colors.lighterGray } },
    vivanto: {
      ring: { backgroundColor: colors.darkCharcoal },
      litRing: { backgroundColor: colors.primaryColor },
    },
  };
});
