/*
 * Draws one message below its open street: warning signs on the left, then the stretch of road in
 * bold and the text. The message is turned into plain text once, for both the screen and the
 * spoken label. The styles depend on whether it is the last of its street, because header and
 * messages together look like one box.
 */
import { isJam, type TrafficMessage } from '@radio/traffic';
import { memo } from 'react';
import { Platform, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { Icon, ICONS } from '@/components/icons/Icon';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { Animated, FadeIn } from '@/platform/motion';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { getSignSide } from './StreetSign';
import { stripTags } from './stripTags';

type TrafficDetailItemProps = {
  /**
   * Compared by reference in `memo`, so a row is drawn again when it gets another message object,
   * not when the list merely renders.
   */
  message: TrafficMessage;
  /** Position within its street, from 1. */
  number: number;
  /**
   * Rounds the lower corners, which closes the box that the street's header begins.
   */
  isLast: boolean;
};

/** Phones already animate the whole list when a street opens. */
const appearing = Platform.OS === 'web' ? FadeIn.duration(200) : undefined;

export const TrafficDetailItem = memo(({ message, number, isLast }: TrafficDetailItemProps) => {
  // The two ends of the stretch are named after the placeholders of the text template, so they can
  // be passed to it directly.
  const { segmentFrom: location1, segmentTo: location2, roadWorks } = message;
  const { locationToLocation } = useAppSelector(selectTrafficScreenTexts);
  const styles = useThemedStyles(createStyles, { isLast });
  const isMotionAllowed = useAnimations();
  // A message without text becomes an empty string, so neither the label nor the screen shows
  // "undefined".
  const text = stripTags(message.text ?? '');
  // With both ends the station's template joins them. With one end that name stands alone, and
  // with none the headline is left out.
  const section =
    location1 && location2
      ? translateTemplateString(locationToLocation, { location1, location2 })
      : location1 || location2;
  return (
    <Animated.View
      entering={isMotionAllowed ? appearing : undefined}
      accessible
      accessibilityLabel={`Meldung ${number}: ${text}`}
      accessibilityRole="text"
      style={styles.message}
    >
      <View style={styles.signs}>
        {roadWorks ? <Icon name={ICONS.CONSTRUCTION_TRIANGLE} style={styles.sign} /> : null}
        {isJam(message) ? <Icon name={ICONS.TRAFFIC_TRIANGLE} style={styles.sign} /> : null}
      </View>
      <View style={styles.texts}>
        {section ? <CustomText.Bold style={styles.headline}>{section}</CustomText.Bold> : null}
        <CustomText style={styles.text}>{text}</CustomText>
      </View>
    </Animated.View>
  );
});
TrafficDetailItem.displayName = 'TrafficDetailItem';

/**
 * Used for the column as well as the icons, so that the centring below stays right if the size
 * changes.
 */
const ICON_SIDE = 35;

const createStyles = createStationStyle(
  ({ theme, calcFS, textFactor, isLast }: StyleFactoryParams & { isLast: boolean }) => {
    const { border, colors, fonts, padding } = theme;
    // Only the last message is round at the bottom. Those before it stay square, so that they join
    // the next one without a gap in the border.
    const radius = isLast ? border.teaser : 0;
    const fontSize = calcFS(fonts.sizes.base);
    // There is no top border, since the row above already draws that line. The sign's margins fill
    // up the width of the street sign: if that is 55, each side gets (55 - 35) / 2 = 10. The texts
    // ask for ten times the font size, so at 16 they wrap below the signs once less than 160 is
    // left beside them.
    return {
      default: {
        message: {
          flexDirection: 'row',
          flexWrap: 'wrap',
          gap: padding.main,
          padding: padding.main,
          borderWidth: 1,
          borderTopWidth: 0,
          borderColor: colors.teaserSeparator,
          borderBottomLeftRadius: radius,
          borderBottomRightRadius: radius,
          backgroundColor: colors.background,
        },
        // Below the middle of the street's own sign, so that the texts are below its count.
        signs: {
          width: ICON_SIDE,
          marginHorizontal: (getSignSide(textFactor) - ICON_SIDE) / 2,
          gap: padding.small,
        },
        sign: { width: ICON_SIDE, height: ICON_SIDE },
        // Where long words wouldn't fit beside the sign, the texts are below it.
        texts: { flexGrow: 1, flexShrink: 1, flexBasis: 10 * fontSize, gap: 2 },
        headline: { color: colors.foreground, fontSize },
        text: { color: colors.text, fontSize, lineHeight: 1.4 * fontSize },
      },
    };
  },
);
