/*
 * Draws a row of day tabs that scrolls sideways, with a line under the chosen one. It keeps no
 * choice of its own: a press reports the day's name, and the owner answers with a new index, which
 * moves the line and the ref used for centring. On tablets, gradients at both ends fade the tabs
 * into the background.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { reachTab } from '@/components/controls/reachTab';
import { SideScroll } from '@/components/layout/SideScroll';
import { CustomText } from '@/components/text/CustomText';
import { useCentredTab } from '@/navigation/useCentredTab';
import { type Day } from '@/player/radio/days';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { withOpacity } from '@/theme/withOpacity';

/**
 * DayTabs reserves this height above its lists and subtracts it from the header's inset to place
 * the strip: an inset of 145 leaves a padding of 100 above it. The strip must really be this high,
 * or lists would start too high or too low.
 */
export const STRIP_HEIGHT = 45;

/**
 * The name is the route's name and has to be unique, as it also serves as the key. The dateText is
 * both shown and read out.
 */
export type DayTab = { name: string; date: Day; dateText: string };

type DayTabStripProps = {
  days: readonly DayTab[];
  /**
   * A position in days, which must therefore have the same order as the routes of the pager.
   */
  index: number;
  isGuide?: boolean;
  onPress: (name: string) => void;
};

/** The days in a row that scrolls sideways. */
export const DayTabStrip = ({ days, index, isGuide = false, onPress }: DayTabStripProps) => {
  const styles = useThemedStyles(createStyles, { isGuide });
  // The width of a fade is passed along with the index; it is 0 on phones.
  const { scrollProps, chosenTab } = useCentredTab(index, styles.leftFade.width);
  return (
    <View role="tablist" style={styles.strip}>
      <SideScroll {...scrollProps} contentContainerStyle={styles.content}>
        {days.map(({ name, dateText }, position) => {
          // Just the chosen tab carries the ref, so it moves to another button when the index
          // changes.
          const isChosen = position === index;
          return (
            <CustomTouchableOpacity
              key={name}
              ref={isChosen ? chosenTab : undefined}
              accessible
              accessibilityRole="tab"
              aria-selected={isChosen}
              {...reachTab(isChosen)}
              // Pressed again, it leads back to the start of its page.
              canRepeat
              accessibilityLabel={`${dateText}, Tab ${position + 1} von ${days.length}`}
              onPress={() => onPress(name)}
              style={styles.tab}
            >
              <CustomText.Bold style={[styles.label, isChosen ? null : styles.otherLabel]}>
                {dateText}
              </CustomText.Bold>
              <View style={[styles.line, isChosen ? styles.chosenLine : null]} />
            </CustomTouchableOpacity>
          );
        })}
      </SideScroll>
      {styles.leftFade.width > 0 ? (
        <>
          <Fade style={styles.leftFade} colors={[styles.ground.color, styles.clear.color]} />
          <Fade style={styles.rightFade} colors={[styles.clear.color, styles.ground.color]} />
        </>
      ) : null}
    </View>
  );
};

/**
 * The colours run from left to right; the two ends of the strip use the same pair in opposite
 * order.
 */
type FadeProps = { style: object; colors: [string, string] };

/**
 * Start and end differ only in x, because a gradient runs from top to bottom by default.
 */
const Fade = ({ style, colors }: FadeProps) => (
  <LinearGradient
    colors={colors}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={[fixed.fade, style]}
  />
);

/**
 * The fades lie over the outer tabs, so they must let touches through to them.
 */
const fixed = StyleSheet.create({
  fade: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'none' },
});

type Params = StyleFactoryParams & { isGuide: boolean };

/**
 * Besides the usual parameters, the factory gets isGuide, which changes the colours for one
 * station only. Entries such as ground and clear are not applied as styles; the component reads
 * their colours for the gradients.
 */
const createStyles = createStationStyle(({ theme, calcFS, isTablet, isGuide }: Params) => {
  const { colors, fonts, padding, layout } = theme;
  // Also used as padding at both ends of the row, so that the first and last tab can be scrolled
  // out from under the fades. With 0, the component leaves the fades out altogether.
  const fadeWidth = isTablet ? 60 : 0;
  return {
    default: {
      strip: {
        height: STRIP_HEIGHT,
        width: '100%',
        maxWidth: layout.maxContentWidth + 100,
        alignSelf: 'center',
      },
      content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: fadeWidth },
      tab: {
        ...innerFocusRing,
        minWidth: 44,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: padding.main,
      },
      label: { color: colors.foreground, fontSize: calcFS(fonts.sizes.base) },
      otherLabel: { color: colors.subText },
      line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
      chosenLine: { backgroundColor: colors.secondaryColor },
      leftFade: { left: 0, width: fadeWidth },
      rightFade: { right: 0, width: fadeWidth },
      ground: { color: colors.appBackground },
      // On an iPad, a gradient to another transparent colour would look grey.
      clear: { color: withOpacity(colors.appBackground, 0) },
    },
    vivanto: isGuide
      ? {
          strip: { backgroundColor: colors.background },
          chosenLine: { backgroundColor: colors.foreground },
        }
      : { chosenLine: { backgroundColor: colors.primaryColor } },
  };
});
