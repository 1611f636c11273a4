import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { HTMLRenderer } from '@/components/richText/HTMLRenderer';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { INSET } from './insets';

type ListProps = { paragraphValue: readonly string[] };

const Rows = ({ paragraphValue, getMark }: ListProps & { getMark: (index: number) => string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View role="list" style={styles.list}>
      {paragraphValue.map((item, index) => (
        <View key={index} role="listitem" style={styles.row}>
          <CustomText style={styles.text}>{getMark(index)}</CustomText>
          <View style={styles.item}>
            <HTMLRenderer value={item} textStyle={styles.text} />
          </View>
        </View>
      ))}
    </View>
  );
};

export const MessageBodyUnorderedList = ({ paragraphValue }: ListProps) => (
  <Rows paragraphValue={paragraphValue} getMark={() => '▪\u00A0\u00A0'} />
);

export const MessageBodyOrderedList = ({ paragraphValue }: ListProps) => (
  <Rows paragraphValue={paragraphValue} getMark={(index) => `${index + 1}.\u00A0`} />
);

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
