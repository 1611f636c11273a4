/*
 * Draws a list header whose headline and subheadline stand on coloured boxes, one box per word.
 * The header component takes the two texts out of its props and hands everything else to the
 * shared frame, together with the styles built at the end. Each text is split at its spaces into
 * boxes in a wrapping row, so a line can only break between two words. Both kinds of boxes get
 * their side padding from their own font size, and the outermost boxes of a text override it.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import {
  getHeaderWrap,
  getSmallLineHeight,
  HeaderFrame,
  type HeaderTemplateProps,
} from './HorizontalListHeaderTemplate';

type ChipsProps = {
  text: string;
  chipStyle: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
};

/** A box for each word, so that the coloured background follows the line breaks. */
const Chips = ({ text, chipStyle, textStyle }: ChipsProps) => {
  const styles = useThemedStyles(createStyles);
  // "Neue Musik" gives two boxes, the first with the wider left edge and the second with the wider
  // right edge. A single word is both first and last and gets both edges.
  const words = text.split(' ');
  return (
    <View accessibilityLabel={text} style={styles.chips}>
      {words.map((word, index) => (
        <View
          key={index}
          style={[
            chipStyle,
            index === 0 && styles.first,
            index === words.length - 1 && styles.last,
          ]}
        >
          <CustomText.ExtraBold style={textStyle}>
            {word.toLocaleUpperCase('de')}
          </CustomText.ExtraBold>
        </View>
      ))}
    </View>
  );
};

/**
 * An empty text counts as absent. Splitting it would still give one empty word, and so a coloured
 * box with nothing in it.
 */
export const HorizontalListHeaderVivantoTemplate = (props: HeaderTemplateProps) => {
  const { headline, subHeadline, ...frame } = props;
  const styles = useThemedStyles(createStyles);
  return (
    <HeaderFrame {...frame} styles={styles}>
      {headline ? (
        <Chips text={headline} chipStyle={styles.chip} textStyle={styles.headline} />
      ) : null}
      {subHeadline ? (
        <Chips text={subHeadline} chipStyle={styles.subChip} textStyle={styles.subHeadline} />
      ) : null}
    </HeaderFrame>
  );
};

/**
 * The space between two words grows with them. Each box reaches below the next: on many screens, a
 * dark line would otherwise show between them.
 */
const getWordSpace = (fontSize: number): ViewStyle => {
  // With a font size of 24, 2.64 is rounded to 3: 3 on the left, 4 on the right and a margin of
  // -1. Between two words that leaves 4 - 1 + 3 = 6, twice the half, so the overlap doesn't widen
  // the gap.
  const half = Math.round(0.11 * fontSize);
  return { paddingLeft: half, paddingRight: half + 1, marginRight: -1 };
};

/**
 * The edge styles must come after the box style in the style list, because they replace its
 * padding. The last box also drops the negative margin, having no neighbour to reach below.
 */
const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => ({
  default: {
    row: {
      flexDirection: 'row',
      ...getHeaderWrap(textFactor),
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: theme.padding.main,
    },
    texts: { flexShrink: 1, gap: 2 },
    chips: { flexDirection: 'row', flexWrap: 'wrap' },
    chip: {
      maxWidth: '100%',
      ...getWordSpace(calcFS(theme.fonts.sizes.large)),
      backgroundColor: theme.colors.horizontalListHeaderBackground,
    },
    subChip: {
      maxWidth: '100%',
      ...getWordSpace(calcFS(theme.fonts.sizes.small)),
      backgroundColor: theme.colors.horizontalListSubHeaderBackground,
    },
    first: { paddingLeft: theme.padding.small },
    last: { paddingRight: theme.padding.small, marginRight: 0 },
    headline: {
      fontSize: calcFS(theme.fonts.sizes.large),
      lineHeight: Math.round(calcFS(theme.fonts.sizes.large) * 1.33),
      color: theme.colors.foregroundInvert,
    },
    subHeadline: {
      fontSize: calcFS(theme.fonts.sizes.small),
      lineHeight: getSmallLineHeight(textFactor),
      color: theme.colors.foregroundInvert,
    },
  },
}));
