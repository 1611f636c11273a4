/*
 * Draws a single line of capitals in a box of fixed height. The height is derived from the scaled
 * font size, so it follows the text size but not the content.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type SubHeaderProps = {
  children?: string;
  /** If false, the line is empty but keeps its height. */
  isVisible?: boolean;
  isEmphasised?: boolean;
};

/** The line above a card's title: its programme or its kind of content. */
export const TeaserSubHeader = (props: SubHeaderProps) => {
  const { children = '', isVisible = true, isEmphasised = false } = props;
  const styles = useThemedStyles(getStyles, { isEmphasised });
  // A false `isVisible`, a missing child and an empty string all drop the text but keep the box,
  // so whatever comes below stays in place.
  return (
    <View style={styles.line}>
      {isVisible && children ? (
        <CustomText.Plain numberOfLines={1} style={styles.text}>
          {children.toUpperCase()}
        </CustomText.Plain>
      ) : null}
    </View>
  );
};

/**
 * For `vivanto` the box is 4 higher, which makes up for the text's padding of 2 above and 2 below.
 */
const getStyles = createStationStyle(
  ({ theme, calcFS, isEmphasised }: StyleFactoryParams & { isEmphasised: boolean }) => {
    const { colors, fonts, padding } = theme;
    const fontSize = calcFS(fonts.sizes.small);
    // Rounded to a whole number: a font size of 12 gives 15.6 and thus 16.
    const lineHeight = Math.round(1.3 * fontSize);
    return {
      default: {
        line: { height: lineHeight, flexDirection: 'row', marginBottom: 2 },
        text: {
          flexShrink: 1,
          color: isEmphasised ? colors.foregroundInvert : colors.grey,
          fontSize,
          lineHeight,
        },
      },
      vivanto: {
        line: { height: lineHeight + 4, marginBottom: padding.small },
        text: {
          paddingHorizontal: padding.main / 2,
          paddingVertical: 2,
          color: colors.background,
          backgroundColor: colors.primaryColor,
        },
      },
    };
  },
);
