/*
 * Shows the teaser text and the shownotes of an item together in one accordion, or nothing if both
 * are missing. The same handler for pressed times goes to both texts.
 */
import { View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { FadeAccordion } from '@/components/controls/FadeAccordion';
import { Shownotes } from '@/components/richText/Shownotes';
import { TeaserText } from '@/components/richText/TeaserText';
import { type PressTimeLink } from '@/components/richText/TimeLink';
import { markTimeStamps } from '@/components/richText/timeStamps';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { useThemedStyles } from '@/theme/theme';
import { detailStyles } from './detailStyles';

type DetailTextsProps = {
  item: CDSDocument;
  /** If given, times in the texts can be pressed. */
  onPressTimeLink?: PressTimeLink;
};

/** What the editors have written about an audio or a video. */
export const DetailTexts = ({ item, onPressTimeLink }: DetailTextsProps) => {
  const { teaserText = [], shownotes = '', qrxTeasertextAVUnterdruecken } = item;
  const styles = useThemedStyles(detailStyles);
  // The flag suppresses the teaser text alone; the shownotes still appear. Lines that are empty
  // once their markup is removed are dropped, while the others keep their markup for `TeaserText`.
  const lines = qrxTeasertextAVUnterdruecken ? [] : teaserText.filter((line) => toPlainLine(line));
  // Returns before the accordion, which would otherwise stand on the page without content.
  if (lines.length === 0 && !shownotes) return null;
  return (
    <FadeAccordion>
      <View style={styles.texts}>
        <TeaserText lines={lines} textStyle={styles.text} onPressTimeLink={onPressTimeLink} />
        <Shownotes shownotes={markTimeStamps(shownotes)} onPressTimeLink={onPressTimeLink} />
      </View>
    </FadeAccordion>
  );
};
