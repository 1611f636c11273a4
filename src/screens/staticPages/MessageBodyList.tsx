/*
 * Renders ordered and unordered lists through one shared component, Rows, which differs between
 * them only in the marker before each item.
 */
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { HTMLRenderer } from '@/components/richText/HTMLRenderer';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { INSET } from './insets';

/**
 * No-break spaces, because ordinary ones at the end could be collapsed in browsers and the gap to
 * the text would be lost.
 */
const BULLET = '▪\u00A0\u00A0';

type ListProps = { paragraphValue: readonly string[] };

/**
 * The number of an ordered row carries meaning and stays readable for a screen reader; the bullet
 * is mere decoration and is taken out with setNotAccessible. Numbers start at 1, so index 0 gives
 * "1.". An empty list leaves an empty box.
 */
const Rows = ({ paragraphValue, isOrdered }: ListProps & { isOrdered?: boolean }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View role="list" style={styles.list}>
      {paragraphValue.map((item, index) => (
        <View key={index} role="listitem" style={styles.row}>
          <CustomText {...(isOrdered ? null : setNotAccessible())} style={styles.text}>
            {isOrdered ? `${index + 1}.\u00A0` : BULLET}
          </CustomText>
          <View style={styles.item}>
            <HTMLRenderer value={item} textStyle={styles.text} />
          </View>
        </View>
      ))}
    </View>
  );
};

export const MessageBodyUnorderedList = ({ paragraphValue }: ListProps) => (
  <Rows paragraphValue={paragraphValue} />
);

export const MessageBodyOrderedList = ({ paragraphValue }: ListProps) => (
  <Rows paragraphValue={paragraphValue} isOrdered />
);

/**
 * The item takes the width that the marker leaves, so wrapped lines stay beside the marker and not
 * below it. The line height follows the font size: 20 gives 29.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const fontSize = calcFS(theme.fonts.sizes.baseplus);
  return {
    default: {
      list: { gap: 10, paddingHorizontal: INSET },
      row: { flexDirection: 'row', alignItems: 'flex-start' },
      item: { flex: 1 },
      text: { color: theme.colors.text, fontSize, lineHeight: 1.45 * fontSize },
    },
  };
});
