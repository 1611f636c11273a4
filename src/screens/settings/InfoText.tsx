/*
 * Turns an info text into one paragraph whose parts may be plain, bold, links or bold links.
 * readInfoText splits the text, and all parts are nested in the same text element, so that links
 * flow with the words around them. Pressing a link hands its target to handleLinkPress.
 */
import { voidify } from '@radio/toolkit';
import { TextLink } from '@/components/controls/Link';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { readInfoText } from './readInfoText';
import { handleLinkPress } from './handleLinkPress';

/** The explanation below a setting. */
export const InfoText = ({ children }: { children?: string }) => {
  const styles = useThemedStyles(createStyles);
  if (!children) return null;
  return (
    <CustomText.Plain style={styles.text}>
      {readInfoText(children).map(({ text, isBold, target }, index) => {
        // The bold text and the link both carry the key, because either can be the outermost
        // element in the list; plain strings need none.
        const words = isBold ? <CustomText.Bold key={index}>{text}</CustomText.Bold> : text;
        return target ? (
          <TextLink
            key={index}
            onPress={voidify(() => handleLinkPress(target))}
            style={styles.link}
          >
            {words}
          </TextLink>
        ) : (
          words
        );
      })}
    </CustomText.Plain>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => {
  const fontSize = calcFS(fonts.sizes.base);
  return {
    default: {
      text: {
        marginTop: padding.main,
        color: colors.text,
        fontSize,
        lineHeight: Math.round(1.4 * fontSize),
      },
      link: { color: colors.foreground, textDecorationLine: 'underline' },
    },
  };
});
