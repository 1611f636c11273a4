import { type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

export type HeaderTemplateProps = {
  headline: string;
  subHeadline?: string;
  /** The row's headline for screen readers. */
  horizontalHeadline?: string;
  button: ReactNode;
};

type HeaderFrameProps = Pick<HeaderTemplateProps, 'horizontalHeadline' | 'button'> & {
  styles: { row: ViewStyle; texts: ViewStyle };
  children: ReactNode;
};

/** In a browser a row's headline is one level below the page's. */
const rowHeading = { 'aria-level': 2 };

/** The button is a separate element; inside the headline a screen reader couldn't reach it. */
export const HeaderFrame = ({ horizontalHeadline, button, styles, children }: HeaderFrameProps) => (
  <View style={styles.row}>
    <View
      accessible
      accessibilityRole="header"
      {...rowHeading}
      accessibilityLabel={horizontalHeadline}
      style={styles.texts}
    >
      {children}
    </View>
    {button}
  </View>
);

export const HorizontalListHeaderTemplate = (props: HeaderTemplateProps) => {
  const { headline, subHeadline, ...frame } = props;
  const styles = useThemedStyles(createStyles);
  return (
    <HeaderFrame {...frame} styles={styles}>
      {headline ? <CustomText.Bold style={styles.headline}>{headline}</CustomText.Bold> : null}
      {subHeadline ? <CustomText style={styles.subHeadline}>{subHeadline}</CustomText> : null}
    </HeaderFrame>
  );
};

/** Large text needs the whole width: the button then stands below a headline that is too long. */
export const getHeaderWrap = (textFactor: number) =>
  ({ flexWrap: textFactor > 1 ? 'wrap' : 'nowrap' }) as const;

/** Line heights of small text by text factor. */
export const getSmallLineHeight = (textFactor: number): number =>
  textFactor >= 2 ? 27 : textFactor > 1 ? 23 : 21;

const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => ({
  default: {
    row: {
      flexDirection: 'row',
      ...getHeaderWrap(textFactor),
      alignItems: 'flex-end',
      justifyContent: 'space-between',
      columnGap: theme.padding.main,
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
