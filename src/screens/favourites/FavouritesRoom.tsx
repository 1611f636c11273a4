/*
 * Lays out an empty room as a centred column of picture, headline, text and button. Only the text
 * is required, and the other parts are left out together with their gap when they aren't given.
 * The picture is kept from screen readers, so whatever it says must also be in the text.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CtaButton, type CtaButtonProps } from '@/components/controls/CtaButton';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type FavouritesRoomProps = {
  picture?: ReactNode;
  headline?: string;
  /**
   * May contain elements, such as an icon within the sentence.
   */
  text: ReactNode;
  /**
   * Replaces the text for screen readers; needed when the text holds an icon that can't be read
   * out.
   */
  textA11y?: string;
  button?: Pick<CtaButtonProps, 'children' | 'accessibilityLabel' | 'onPress'>;
};

/** Shown instead of an empty list: explains what it is for, and where to find content. */
export const FavouritesRoom = (props: FavouritesRoomProps) => {
  const { picture, headline, text, textA11y, button } = props;
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.room}>
      {picture ? <View {...setNotAccessible()}>{picture}</View> : null}
      {headline ? <CustomText.Bold style={styles.headline}>{headline}</CustomText.Bold> : null}
      <CustomText accessible accessibilityLabel={textA11y} style={styles.text}>
        {text}
      </CustomText>
      {button ? <CtaButton {...button} /> : null}
    </View>
  );
};

/**
 * The line height follows the scaled font size: 20 gives 29, so enlarged text doesn't overlap.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    room: { alignItems: 'center', gap: 15, paddingHorizontal: theme.padding.xlarge },
    headline: {
      textAlign: 'center',
      color: theme.colors.mainText,
      fontSize: calcFS(theme.fonts.sizes.large),
    },
    text: {
      width: '80%',
      maxWidth: 420,
      marginBottom: theme.padding.main,
      textAlign: 'center',
      color: theme.colors.text,
      fontSize: calcFS(theme.fonts.sizes.baseplus),
      lineHeight: 1.45 * calcFS(theme.fonts.sizes.baseplus),
    },
  },
}));
