/*
 * Shows small text in a box that may shrink within its row, so that a long text is cut after
 * `numberOfLines` instead of pushing its neighbours aside.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { passive } from './TeaserCard';

type FooterTextProps = { children?: string; isEmphasised?: boolean; numberOfLines?: number };

/** The small type at the lower edge of a card. */
export const FooterText = (props: FooterTextProps) => {
  const { children, isEmphasised = false, numberOfLines = 1 } = props;
  const styles = useThemedStyles(getStyles, { isEmphasised });
  return (
    <View style={[styles.box, passive]}>
      <CustomText.Plain numberOfLines={numberOfLines} style={styles.text}>
        {children}
      </CustomText.Plain>
    </View>
  );
};

const getStyles = createStationStyle(
  ({ theme, calcFS, isEmphasised }: StyleFactoryParams & { isEmphasised: boolean }) => {
    // Already scaled for the reader's text size, so the line height must be derived from it: 12
    // gives Math.round(15.6) = 16. Digits of equal width keep a changing number from shifting the
    // text.
    const fontSize = calcFS(theme.fonts.sizes.small);
    return {
      default: {
        box: { flexShrink: 1 },
        text: {
          color: isEmphasised ? theme.colors.foregroundInvert : theme.colors.text,
          fontSize,
          lineHeight: Math.round(1.3 * fontSize),
          fontVariant: ['tabular-nums'],
        },
      },
    };
  },
);
