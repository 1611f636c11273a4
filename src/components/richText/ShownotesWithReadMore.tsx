/*
 * Turns HTML into runs, links the addresses in them and passes them to ShownotesReadMore with
 * white styles and a pressable label. The cutting happens there; this component decides on the
 * looks, the number of lines and whether the text is unfolded. The unfolded state belongs to the
 * parent, which learns through setIsExpandable whether there is anything to unfold.
 */
import { useMemo } from 'react';
import { TextLink } from '@/components/controls/Link';
import { selectGeneralScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { parseRichText } from './parse';
import { linkAddresses, type Run } from './runs';
import { ShownotesReadMore } from './ShownotesReadMore';
import { type PressTimeLink } from './TimeLink';

type ShownotesWithReadMoreProps = {
  htmlBody: string;
  onPressTimeLink?: PressTimeLink;
  /**
   * Defaults to true, so a caller that wants the cut text has to pass false.
   */
  isShowFullBody?: boolean;
  /** Lines of the cut text. */
  readMoreLineThreshold?: number;
  setIsExpandable?: (isExpandable: boolean) => void;
  /** For the keyboard, which can't press the text as a whole. */
  onPressReadMore?: () => void;
};

/** The underline is enough to mark a link. */
const withoutFace = (run: Run): Run =>
  run.link?.kind === 'document' && !run.isHeadline
    ? { ...run, isBold: false, isItalic: false }
    : run;

/** White text on a picture, cut to a few lines until the listener expands it. */
export const ShownotesWithReadMore = (props: ShownotesWithReadMoreProps) => {
  const { htmlBody, isShowFullBody = true, readMoreLineThreshold = 3 } = props;
  const { readmore } = useAppSelector(selectGeneralScreenTexts);
  const styles = useThemedStyles(getStyles);
  // The fold compares runs by identity. Without the memo each render of this component would make
  // a new array and start the measuring over.
  const runs = useMemo(() => linkAddresses(parseRichText(htmlBody)).map(withoutFace), [htmlBody]);
  return (
    <ShownotesReadMore
      runs={runs}
      paragraphStyle={styles.text}
      style={styles.piece}
      headlineStyle={styles.headline}
      lineHeight={styles.text.lineHeight}
      isShowFullBody={isShowFullBody}
      readMoreLineThreshold={readMoreLineThreshold}
      setIsExpandable={props.setIsExpandable}
      onPressTimeLink={props.onPressTimeLink}
      label={
        <TextLink onPress={props.onPressReadMore} style={styles.more}>
          {readmore}
        </TextLink>
      }
    />
  );
};

const getStyles = createStationStyle(({ theme: { fonts }, calcFS }) => {
  // The line height is rounded because it is used twice, for drawing and for dividing the measured
  // height into lines: a size of 18 gives 24.75 and thus 25. White sits in piece, which reaches
  // links too and overrides the foreground colour of times.
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      text: { fontSize, lineHeight: Math.round(1.375 * fontSize) },
      piece: { color: 'white' },
      headline: {},
      more: { color: 'white', textDecorationLine: 'underline' },
    },
    vivanto: { headline: { textTransform: 'uppercase' } },
  };
});
