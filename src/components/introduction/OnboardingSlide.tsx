/*
 * Shows one page of the introduction: a picture and a text area that scrolls if the text is too
 * long. Picture and visible texts are hidden from screen readers; one combined label speaks for
 * the whole slide. On phones that label sits on the scroll area, in a browser on the view inside
 * it, which is also the one that textRef points to. Window height decides whether the two parts
 * stand side by side or one above the other.
 */
import { type ComponentRef, type Ref } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { qrxImageParser } from '@/api/images';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { SingleImage } from '@/components/images/SingleImage';
import { useDimensions } from '@/components/layout/layout';
import { type OnboardingSlideConfig } from '@/config/types';
import { translateTemplateString } from '@/components/text/templateString';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

const isBrowser = Platform.OS === 'web';

/** In a window lower than this the text stands beside the picture: below it there is no room. */
const LOW_WINDOW = 500;

type OnboardingSlideProps = {
  textRef?: Ref<ComponentRef<typeof View>>;
  item: OnboardingSlideConfig;
  /**
   * Has to equal the slide width by which the list's owner divides the scroll offset, or the
   * offset would be turned into the wrong index.
   */
  width: number;
  /**
   * Counted from 0; the label adds 1, so the first of three slides is read as "Element 1 von 3".
   */
  index: number;
  numberOfSlides: number;
};

export const OnboardingSlide = (props: OnboardingSlideProps) => {
  const { textRef, item, width, index, numberOfSlides } = props;
  const isScreenReaderOn = useScreenReader();
  const { windowSize, isLandscape } = useDimensions();
  const styles = useThemedStyles(slideStyles, { isLow: windowSize.height < LOW_WINDOW });
  // With a screen reader on, a11yText is also what appears on the screen. If it is empty or
  // absent, the ordinary text is used.
  const text = (isScreenReaderOn && item.a11yText) || item.text;
  // A browser doesn't tell about its screen reader, but nobody else hears the label.
  const spokenText = (isBrowser && item.a11yText) || text;
  const spoken = {
    accessible: true,
    accessibilityLabel: `Element ${index + 1} von ${numberOfSlides} - ${item.headline} - ${spokenText}`,
  };
  // In portrait the picture's height starts out equal to the slide's width, in landscape at 60% of
  // the window: 240 for a window 400 high. Both are upper bounds, as the style lets the picture
  // shrink.
  return (
    <View style={[styles.slide, { width }]} testID="onboarding-slide">
      <SingleImage
        {...setNotAccessible()}
        alt=""
        contentFit="contain"
        source={qrxImageParser(item.img, 'original')}
        style={[styles.image, { height: isLandscape ? 0.6 * windowSize.height : width }]}
      />
      <ScrollView
        style={styles.texts}
        testID="onboarding-texts"
        {...(isBrowser ? null : { ...spoken, accessibilityRole: 'text' })}
      >
        {/* Who reads a page with the arrow keys misses the name of an area that scrolls. */}
        <View ref={textRef} {...(isBrowser ? { ...spoken, role: 'group' } : null)}>
          <View {...setNotAccessible()}>
            <CustomText.Bold style={styles.headline}>{item.headline}</CustomText.Bold>
            {text ? (
              <CustomText style={styles.text}>
                {translateTemplateString(text, {
                  threedots: <IconFont name={ICON_FONT.DOTS} style={styles.text} />,
                  star: <IconFont name={ICON_FONT.FLAG_INACTIVE} style={styles.text} />,
                })}
              </CustomText>
            ) : null}
          </View>
        </View>
      </ScrollView>
    </View>
  );
};

type SlideStyleParams = StyleFactoryParams & { isLow: boolean };

/**
 * When a column is too low, the shrink factors of 999 and 1 take nearly all the missing height
 * from the picture. The texts' minHeight reserves 35% of the slide for them even then. Line
 * heights follow the scaled font size, so a size of 20 gets lines of 28.
 */
const slideStyles = createStationStyle(({ theme, calcFS, isLow }: SlideStyleParams) => {
  const { colors, padding, fonts } = theme;
  return {
    default: {
      slide: {
        height: '100%',
        flexDirection: isLow ? 'row' : 'column',
        alignItems: isLow ? 'center' : undefined,
        justifyContent: 'center',
        gap: isLow ? padding.main : 0,
        padding: padding.main,
      },
      // A browser would otherwise keep the picture at its full height and push the text out.
      // Where room is scarce, the picture gives way so that large text is whole.
      image: { width: isLow ? '45%' : '100%', minHeight: 0, maxHeight: '100%', flexShrink: 999 },
      texts: isLow
        ? { flex: 1, maxHeight: '100%' }
        : { flexGrow: 0, flexShrink: 1, minHeight: '35%' },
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
