import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { hyphenated, umlautRoom } from './TeaserParts';

type HeaderLook = {
  /** True on cards with a large picture, whose text is larger. */
  isMaxi?: boolean;
  isEmphasised?: boolean;
  /** Uses as many lines as needed, up to the given number. */
  isTeaserExpanded?: boolean;
};

type HeaderProps = HeaderLook & {
  children?: string;
  /** True if the content has expired. */
  disabled?: boolean;
  maxNumberOfLines?: number;
};

/**
 * The title of a card. It always has the height of two lines, so that neighbouring cards align.
 * Hidden from screen readers, because the card's label contains it.
 */
export const TeaserHeader = (props: HeaderProps) => {
  const { children, disabled, isMaxi = false, isEmphasised = false } = props;
  const { isTeaserExpanded = false, maxNumberOfLines = 10 } = props;
  const styles = useThemedStyles(getStyles, { isMaxi, isEmphasised, isTeaserExpanded });
  const lines = useAppSelector(getTextFactor) === 2 ? 3 : 2;
  return (
    <View {...setNotAccessible()} style={[styles.box, disabled ? styles.disabled : null]}>
      <CustomText.Bold
        android_hyphenationFrequency="normal"
        numberOfLines={isTeaserExpanded ? maxNumberOfLines : lines}
        style={styles.title}
      >
        {children}
      </CustomText.Bold>
    </View>
  );
};

type Params = StyleFactoryParams & Required<HeaderLook>;

const getStyles = createStationStyle(({ theme, calcFS, textFactor, ...look }: Params) => {
  const { colors, fonts } = theme;
  const fontSize = calcFS(look.isMaxi ? fonts.sizes.xlarge : fonts.sizes.baseplus);
  // Otherwise the largest text would touch the line above.
  const lineHeight = Math.round(Math.max(calcFS(look.isMaxi ? 28 : 22), 1.15 * fontSize));
  const isFixed = !look.isTeaserExpanded && textFactor !== 2;
  return {
    default: {
      box: isFixed ? { height: 2 * lineHeight } : {},
      disabled: { opacity: 0.4 },
      title: {
        ...hyphenated,
        ...umlautRoom,
        color: look.isEmphasised ? colors.foregroundInvert : colors.mainText,
        fontSize,
        lineHeight,
      },
    },
    vivanto: { title: { textTransform: 'uppercase' } },
  };
});
