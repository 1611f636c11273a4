import { type ComponentRef } from 'react';
import { type TouchableOpacity } from 'react-native';
import { useKeepA11yFocus, useScreenReader } from '@/components/a11y/screenReader';
import { noteOpening } from '@/components/controls/secondTap';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getBubbleSizes } from './bubbleSizes';
import { TeaserCard } from '@/teasers/parts/TeaserCard';
import { TeaserStreamBubbleTemplate } from './TeaserStreamBubbleTemplate';
import { type TeaserTemplateProps } from './templateProps';

/** How long a stream at the side moves to the middle, while its neighbour comes below the finger. */
const MOVE_MS = 400;
const touchMargin = { top: 10, right: 10, bottom: 10, left: 10 };

/** One stream of the stream carousel. */
export const TeaserStreamBubble = (props: TeaserTemplateProps) => {
  const { bubbleProps, handleTeaserPress, thumbnail } = props;
  // The carousel only labels streams; a recording has its own label.
  const label = bubbleProps?.a11yLabel || props.a11yTeaserPress?.accessibilityLabel;
  const styles = useThemedStyles(getStyles);
  const isScreenReaderOn = useScreenReader();
  const { a11yRef, handleA11yPress } = useKeepA11yFocus<ComponentRef<typeof TouchableOpacity>>();
  const press = async (): Promise<void> => {
    await handleTeaserPress?.();
    // In the middle, the next tap means the same stream: it may stop a slow start.
    if (!bubbleProps?.isActiveItem) noteOpening(MOVE_MS);
  };
  return (
    <TeaserCard
      a11y={{ accessibilityRole: 'button', accessibilityLabel: label }}
      hitSlop={touchMargin}
      // A press scrolls the carousel, and the screen reader would lose its focus.
      onPress={() => (isScreenReaderOn ? handleA11yPress(press) : press())}
      ref={a11yRef}
      style={styles.slot}
      focusStyle={styles.focus}
    >
      <TeaserStreamBubbleTemplate
        animatedOffset={bubbleProps?.animatedOffset}
        buttonBottomRightComponent={props.buttonBottomRightComponent}
        buttonBottomRightProps={props.buttonBottomRightProps}
        imageUrl={thumbnail}
        index={props.index}
        isActiveItem={bubbleProps?.isActiveItem}
        isPictureToCome={bubbleProps?.isPictureToCome}
        stationTag={bubbleProps?.stationTag}
        uuid={props.uuid}
      />
    </TeaserCard>
  );
};

const getStyles = createStationStyle(({ isTablet }) => {
  const { ITEM_CONTAINER_HEIGHT, ITEM_CONTAINER_WIDTH, ring } = getBubbleSizes(isTablet);
  const focusRadius = ring.middle / 2 + 3;
  const [x, y] = [ITEM_CONTAINER_WIDTH / 2 - focusRadius, ITEM_CONTAINER_HEIGHT / 2 - focusRadius];
  return {
    default: {
      slot: {
        width: ITEM_CONTAINER_WIDTH,
        minHeight: ITEM_CONTAINER_HEIGHT,
        alignItems: 'center',
        justifyContent: 'center',
      },
      // Around the picture, which is wider than its slot, and below the play button.
      focus: { top: y, right: x, bottom: y, left: x, borderRadius: focusRadius, zIndex: -1 },
    },
  };
});
