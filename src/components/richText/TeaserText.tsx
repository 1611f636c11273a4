import { type StyleProp, type TextStyle } from 'react-native';
import { HTMLRenderer } from './HTMLRenderer';
import { markTimeStamps } from './timeStamps';
import { type PressTimeLink } from './TimeLink';
import { readWrittenMarkup, toPlainLine } from './writtenMarkup';

type TeaserTextProps = {
  /** Paragraphs, which may contain markup. */
  lines: readonly string[];
  textStyle: StyleProp<TextStyle>;
  /** If given, times in the text can be pressed. */
  onPressTimeLink?: PressTimeLink;
};

/** The text of a document or a track. */
export const TeaserText = ({ lines, ...props }: TeaserTextProps) =>
  lines.map((line, index) =>
    // An editor's empty paragraph would leave a gap.
    toPlainLine(line) ? (
      <HTMLRenderer key={index} value={markTimeStamps(readWrittenMarkup(line))} {...props} />
    ) : null,
  );
