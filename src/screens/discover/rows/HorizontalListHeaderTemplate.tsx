import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

export type HeaderTemplateProps = {
  headline: string;
  subHeadline?: string;
  /** What a screen reader says of the row. */
  horizontalHeadline?: string;
  button: ReactNode;
};

/** In a browser a row's headline stands below that of the page. */
export const rowHeading = { 'aria-level': 2 };

export const HorizontalListHeaderTemplate = (props: HeaderTemplateProps) => {
  const { headline, subHeadline, horizontalHeadline, button } = props;
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.row}>
      {/* The button stays an element of its own: inside of this one nobody could reach it. */}
      <View
        accessible
        accessibilityRole="header"
        {...rowHeading}
        accessibilityLabel={horizontalHeadline}
        style={styles.texts}
      >
        {headline ? <CustomText.Bold style={styles.headline}>{headline}</CustomText.Bold> : null}
        {subHeadline ? <CustomText style={styles.subHeadline}>{subHeadline}</CustomText> : null}
      </View>
      {button}
    </View>
  );
};

/** Line heights of small text by text factor. */
export const getSmallLineHeight = (textFactor: number): number =>
  textFactor >= 2 ? 27 : textFactor > 1 ? 23 : 21;

const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => ({
  default: {
    row: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: 'space-between',
      gap: theme.padding.main,
    },
    texts: { flexShrink: 1 },
    headline: {
      fontSize: calcFS(theme.fonts.sizes.large),
      lineHeight: Math.round(calcFS(theme.fonts.sizes.large) * 1.33),
      color: theme.colors.mainText,
    },
    subHeadline: {
      fontSize: calcFS(theme.fonts.sizes.small),
      lineHeight: getSmallLineHeight(textFactor),
      color: theme.colors.subText,
    },
  },
}));
