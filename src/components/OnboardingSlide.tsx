/*
 * Draws one page of the introduction, a picture above a text that can scroll. A screen reader
 * meets the slide as a single element: the scroll view carries a label with position, headline and
 * text, while the picture and the inner texts are marked as not accessible.
 */
import { ScrollView, View } from 'react-native';
import { qrxImageParser } from '@/api/images';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/CustomText';
import { IconFont } from '@/components/IconFont';
import { ICON_FONT } from '@/components/iconNames';
import { useDimensions } from '@/components/layout';
import { type OnboardingSlideConfig } from '@/components/onboardingSlides';
import { translateTemplateString } from '@/components/templateString';
import { Image } from '@/platform/image';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type OnboardingSlideProps = {
  item: OnboardingSlideConfig;
  /**
   * Counts from zero. The label adds one, so index 0 of 4 slides is read as "Element 1 von 4".
   */
  index: number;
  numberOfSlides: number;
};

export const OnboardingSlide = ({ item, index, numberOfSlides }: OnboardingSlideProps) => {
  const styles = useThemedStyles(slideStyles);
  const isScreenReaderOn = useScreenReader();
  const { windowSize, isLandscape } = useDimensions();
  // Also serves as the picture's height in portrait: a window 390 wide gives 366 for both. In
  // landscape the height is 0.6 of the window's, so 400 gives 240.
  const width = windowSize.width - 24;
  // The special wording needs a running screen reader and a text that isn't empty; otherwise the
  // usual text stays. The choice counts for the label and for the visible text alike.
  const text = (isScreenReaderOn && item.a11yText) || item.text;
  return (
    <View style={[styles.slide, { width }]} testID="onboarding-slide">
      <Image
        {...setNotAccessible()}
        alt=""
        contentFit="contain"
        source={qrxImageParser(item.img, 'original')}
        style={[styles.image, { height: isLandscape ? 0.6 * windowSize.height : width }]}
      />
      <ScrollView
        style={styles.texts}
        accessible
        accessibilityRole="text"
        accessibilityLabel={`Element ${index + 1} von ${numberOfSlides} - ${item.headline} - ${text}`}
      >
        <View {...setNotAccessible()}>
          <CustomText.Bold style={styles.headline}>{item.headline}</CustomText.Bold>
          <CustomText style={styles.text}>
            {translateTemplateString(text, {
              threedots: <IconFont name={ICON_FONT.DOTS} style={styles.text} />,
              star: <IconFont name={ICON_FONT.FLAG_INACTIVE} style={styles.text} />,
            })}
          </CustomText>
        </View>
      </ScrollView>
    </View>
  );
};

/**
 * Picture and text may both shrink, but the text keeps a minimum share of the slide: of a height
 * of 600 that is 210 in portrait and 330 in landscape. A longer text scrolls inside its area.
 * `vivanto` repeats the line height because it is derived from the font size, which differs there.
 */
const slideStyles = createStationStyle(({ theme, calcFS, isLandscape }) => {
  const { colors, padding, fonts } = theme;
  return {
    default: {
      slide: { height: '100%', justifyContent: 'center', padding: padding.main },
      image: { width: '100%', flexShrink: 1 },
      texts: { flexGrow: 0, flexShrink: 1, minHeight: isLandscape ? '55%' : '35%' },
      headline: {
        marginVertical: padding.main,
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.xlarge),
        textAlign: 'center',
      },
      text: {
        color: colors.text,
        fontSize: calcFS(fonts.sizes.base),
        lineHeight: 1.4 * calcFS(fonts.sizes.base),
        textAlign: 'center',
      },
    },
    vivanto: {
      text: {
        fontSize: calcFS(fonts.sizes.baseplus),
        lineHeight: 1.4 * calcFS(fonts.sizes.baseplus),
      },
    },
  };
});
