/*
 * Shows a headline, a text and a button that leads to the route's settings. All wording comes from
 * the store and the styles from the theme, so the component takes no props and keeps no state of
 * its own.
 */
import { ScrollView, View } from 'react-native';
import { CtaButton } from '@/components/controls/CtaButton';
import { CustomText } from '@/components/text/CustomText';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** Invites the listener to set a route. */
export const NoRouteRoom = () => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const { personalEmptyHeadline, personalEmptyText, personalEmptyRoute } = texts;
  const styles = useThemedStyles(createStyles);
  // Headline and text form one element for a screen reader, with both strings joined by a space as
  // its label. The button stays outside that element, since a child of an accessible view can't be
  // reached on its own.
  return (
    <ScrollView contentContainerStyle={styles.room}>
      <View
        accessible
        accessibilityLabel={`${personalEmptyHeadline} ${personalEmptyText}`}
        accessibilityRole="text"
        style={styles.texts}
      >
        <CustomText.Bold style={styles.headline}>{personalEmptyHeadline}</CustomText.Bold>
        <CustomText style={styles.copy}>{personalEmptyText}</CustomText>
      </View>
      <CtaButton onPress={() => navigate('TrafficSettings')}>{personalEmptyRoute}</CtaButton>
    </ScrollView>
  );
};

/**
 * The copy's line height is calculated from the same scaled size as its font, so lines keep their
 * distance when the listener enlarges the text: a size of 20 gives 28. Changing one without the
 * other would squeeze or spread the lines.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      room: {
        // At least as high as the page, so that short content is centred.
        flexGrow: 1,
        alignItems: 'center',
        alignSelf: 'center',
        justifyContent: 'center',
        gap: padding.xlarge,
        maxWidth: layout.maxContentWidth,
        padding: padding.xlarge,
      },
      texts: { gap: padding.main },
      headline: {
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.large),
        textAlign: 'center',
      },
      copy: {
        color: colors.text,
        fontSize: calcFS(fonts.sizes.baseplus),
        lineHeight: 1.4 * calcFS(fonts.sizes.baseplus),
        textAlign: 'center',
      },
    },
    vivanto: { headline: { textTransform: 'uppercase' } },
  };
});
