/*
 * Renders a paragraph's link as one pressable row, with its text underlined and followed by an
 * icon.
 */
import { voidify } from '@radio/toolkit';
import { View } from 'react-native';
import { type CDSParagraphAttributes } from '@/api/model';
import { setNotAccessible } from '@/components/a11y/utils';
import { PressableLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { handlePressLink } from '@/components/links/links';
import { CustomText } from '@/components/text/CustomText';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { INSET } from './insets';

type LinkProps = { paragraphAttributes: CDSParagraphAttributes };

export const MessageBodyLink = ({ paragraphAttributes }: LinkProps) => {
  // An absent address becomes an empty string, so handlePressLink gets a string in either case.
  // The text has no such default.
  const { linkText, webUrl = '' } = paragraphAttributes;
  const styles = useThemedStyles(createStyles);
  // The label sits on the link itself, while the text and the icon inside are marked with
  // setNotAccessible, so the link is announced once and without the icon's character. The icon is
  // nested in the text, and the no-break space before it keeps it from wrapping to a line of its
  // own.
  return (
    <PressableLink
      accessibilityLabel={linkText}
      testID="MessageBodyLink"
      onPress={voidify(() => handlePressLink(webUrl))}
      style={styles.link}
    >
      <View {...setNotAccessible()}>
        <CustomText style={styles.text}>
          {linkText}
          {'\u00A0'}
          <IconFont name={ICON_FONT.LINK} style={styles.icon} />
        </CustomText>
      </View>
    </PressableLink>
  );
};

/**
 * The minimum height keeps a short link easy to hit, and longer text can still grow beyond it. The
 * focus ring's styles come first, so the link's own values win where both set the same one.
 */
const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    link: {
      ...innerFocusRing,
      minHeight: 44,
      justifyContent: 'center',
      paddingVertical: padding.main,
      paddingHorizontal: INSET,
    },
    text: {
      color: colors.text,
      fontSize: calcFS(fonts.sizes.baseplus),
      textDecorationLine: 'underline',
    },
    icon: { color: colors.text, fontSize: calcFS(14) },
  },
}));
