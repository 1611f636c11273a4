/*
 * Draws a slide's link as a rounded, centred button whose colours and letter case depend on the
 * station. getStyles lists a default look and, for some stations, just the parts that differ from
 * it; useThemedStyles hands the component the result.
 */
import { PressableLink } from '@/components/controls/Link';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type StoryCtaProps = { children: string; onPress: () => void };

/** The button with a slide's link. */
export const StoryCta = ({ children, onPress }: StoryCtaProps) => {
  const styles = useThemedStyles(getStyles);
  return (
    <PressableLink onPress={onPress} style={styles.button}>
      <CustomText.Bold style={styles.label}>{children}</CustomText.Bold>
    </PressableLink>
  );
};

const getStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => {
  // Taken once so that the line height stays 1.3 times the calculated size: 20 gives 26.
  const fontSize = calcFS(fonts.sizes.base);
  // Holds no label, so qrx3 and qrx4 can spread it and add a label colour of their own.
  const secondary = { button: { backgroundColor: colors.secondaryColor } };
  return {
    default: {
      button: {
        alignSelf: 'center',
        maxWidth: '75%',
        minHeight: 44,
        justifyContent: 'center',
        marginTop: padding.main,
        marginHorizontal: 20,
        padding: padding.main,
        borderRadius: 100,
        backgroundColor: colors.primaryColor,
      },
      label: { color: 'white', fontSize, lineHeight: 1.3 * fontSize, textAlign: 'center' },
    },
    vivanto: { label: { textTransform: 'uppercase' } },
    qrx3: { ...secondary, label: { color: colors.text } },
    qrx4: { ...secondary, label: { color: 'black' } },
    qrx5: secondary,
    orbela: secondary,
  };
});
