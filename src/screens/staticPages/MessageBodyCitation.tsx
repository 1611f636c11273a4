import { View } from 'react-native';
import { type CDSParagraphAttributes } from '@/api/model';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type CitationProps = { paragraphValue: string; citationAttributes: CDSParagraphAttributes };

/**
 * A quotation has the same size at every text size, because it is set apart from the running text.
 */
export const MessageBodyCitation = ({ paragraphValue, citationAttributes }: CitationProps) => {
  const { citationAuthor } = citationAttributes;
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.citation}>
      <View style={styles.divider} />
      <CustomText style={styles.quote}>{paragraphValue}</CustomText>
      <View style={styles.divider} />
      {citationAuthor ? <CustomText style={styles.author}>{citationAuthor}</CustomText> : null}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors } }) => ({
  default: {
    // Only the lines are centred: texts that aren't stretched would let a long word run over the
    // page's edges in browsers.
    citation: { marginTop: 24 },
    divider: {
      width: '33.3%',
      height: 2,
      alignSelf: 'center',
      backgroundColor: colors.foreground,
    },
    quote: {
      margin: 24,
      textAlign: 'center',
      color: colors.secondaryColor,
      fontSize: 18,
      lineHeight: 26,
    },
    author: { margin: 20, textAlign: 'center', color: colors.foreground, fontSize: 12 },
  },
}));
