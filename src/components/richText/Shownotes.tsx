/*
 * Parses an episode's notes into runs, links the addresses written out in them and lets RichText
 * draw the result in the station's size and colour.
 */
import { useMemo } from 'react';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { parseRichText } from './parse';
import { RichText } from './RichText';
import { linkAddresses } from './runs';
import { type PressTimeLink } from './TimeLink';

type ShownotesProps = { shownotes?: string; onPressTimeLink?: PressTimeLink };

/** The notes of an episode: text, names, links, and times to jump to. */
export const Shownotes = ({ shownotes = '', onPressTimeLink }: ShownotesProps) => {
  const { text } = useThemedStyles(createStyles);
  const runs = useMemo(() => linkAddresses(parseRichText(shownotes)), [shownotes]);
  // Notes without any runs mount nothing, not even an empty text element.
  return runs.length > 0 ? (
    <RichText runs={runs} paragraphStyle={text} onPressTimeLink={onPressTimeLink} />
  ) : null;
};

const createStyles = createStationStyle(({ theme: { colors, fonts }, calcFS }) => {
  // The line height is derived from the scaled size, so that both grow together: a size of 16
  // gives 22.
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: { text: { fontSize, lineHeight: 1.375 * fontSize, color: colors.grey } },
    qrx2: { text: { color: colors.black } },
    orbela: { text: { color: colors.text } },
    vivanto: { text: { color: colors.white } },
  };
});
