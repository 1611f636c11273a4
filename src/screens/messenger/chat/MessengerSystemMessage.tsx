/*
 * Shows a centred box with the text of a system message, passed through `LinkedText`.
 */
import { View } from 'react-native';
import { LinkedText } from '@/components/richText/LinkedText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** A message without a sender: the topic of a form. */
export const MessengerSystemMessage = ({ text }: { text: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.box}>
      <LinkedText style={styles.text}>{text}</LinkedText>
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  // Shared by the three themes that put the box on the secondary colour. They override just the
  // background, so margin, padding and corners still come from `default`; each also sets a text
  // colour to go with it.
  const accent = { backgroundColor: colors.secondaryColor };
  return {
    default: {
      box: {
        alignSelf: 'center',
        margin: padding.xlarge,
        padding: padding.main,
        borderRadius: border.teaser,
        backgroundColor: colors.primaryColor,
      },
      text: { color: colors.foregroundInvert, fontSize: calcFS(fonts.sizes.base) },
    },
    vivanto: { text: { color: colors.foreground } },
    qrx3: { box: accent, text: { color: colors.foreground } },
    qrx4: { box: accent, text: { color: colors.foreground } },
    qrx5: { box: accent, text: { color: colors.mainText } },
  };
});
