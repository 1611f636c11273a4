/*
 * Draws a text message for either side of the chat, with its stamp, its place in a run of messages
 * and its sending state. Names and states are worked out once and then used in three forms: the
 * short visible stamp, the full sentence for screen readers and the text offered for copying after
 * a long press. The touchable is hidden from accessibility, so the label sits on the text itself,
 * where links remain reachable.
 */
import { readTime } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { LinkedText } from '@/components/richText/LinkedText';
import { CustomText } from '@/components/text/CustomText';
import {
  selectMessengerScreenA11yTexts,
  selectMessengerScreenTexts,
} from '@/config/screenSelectors';
import { toDateText } from '@/config/stationTime';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { isFromSame } from '../neighbours';
import { readCreationTime } from '../readCreationTime';
import { getBubbleColors } from './bubbleColors';
import { BubbleFrame } from './BubbleFrame';
import { getStampText } from './BubbleTimeStamp';
import { NotSent } from './NotSent';
import { type BubbleTemplateProps } from './types';

/** A text message by the listener or by the station. */
export const MessengerBubbleTemplate = (props: BubbleTemplateProps) => {
  const { bubbleProps, secondaryText, isUserMessage, name, time, shape } = props;
  const { currentMessage: message, previousMessage, nextMessage } = bubbleProps;
  const { botname } = useAppSelector(selectMessengerScreenTexts);
  const a11yTexts = useAppSelector(selectMessengerScreenA11yTexts);
  const dispatch = useAppDispatch();
  const styles = useThemedStyles(createStyles, { isUserMessage });
  const { text } = message;
  // `pending` and `uploading` count for the listener's own messages alone; on a message from the
  // station they are ignored.
  const isUnsent = isUserMessage && message.pending === true;
  // A nameless editor appears under the station's bot name, a nameless listener without any name.
  const shownName = name || (isUserMessage ? '' : botname);
  const isOnItsWay = isUserMessage && message.uploading === true;
  // A message is called sent only when it is neither unsent nor on its way. The blank belongs to
  // the word, so an empty state adds none.
  const sentState = isUnsent || isOnItsWay ? '' : `${a11yTexts.infoLabelSend} `;
  const state = isUserMessage ? sentState : `${a11yTexts.infoLabelReceived} `;
  const copy = (): void => {
    // Copied text leaves the chat and its day headings behind, so the date is added: where the
    // stamp says "14:05", the copy has the date, "um" and "14:05".
    const date = toDateText(readCreationTime(message));
    const string = `${text} \n\n ${getStampText(shownName, `${date} um ${time}`)}`;
    dispatch(displayCopyContextMenu({ string }));
  };
  // The neighbours decide the shape: the tail depends on the next message and the start of a run
  // on the previous one. In a run of three, the first bubble opens it and the third has the tail.
  return (
    <BubbleFrame
      hasTail={!isFromSame(message, nextMessage)}
      isFirstOfRun={!isFromSame(message, previousMessage)}
      isOnItsWay={isOnItsWay}
      isUserMessage={isUserMessage}
      shape={shape}
      sign={isUnsent ? <NotSent message={message} /> : null}
      stamp={getStampText(shownName, time)}
    >
      <CustomTouchableOpacity accessible={false} focusable={false} onLongPress={copy}>
        {secondaryText ? (
          <CustomText.Bold style={styles.secondary}>{secondaryText}</CustomText.Bold>
        ) : null}
        <LinkedText
          accessibilityProps={{
            accessibilityLabel: `${text} \n\n ${state}${shownName} ${readTime(time)}`,
            externerLinkLabel: a11yTexts.externerLinkLabel,
          }}
          style={styles.text}
        >
          {text}
        </LinkedText>
      </CustomTouchableOpacity>
    </BubbleFrame>
  );
};

/**
 * The ink differs between the two sides, so the styles need to know whose message it is.
 */
type Params = StyleFactoryParams & { isUserMessage: boolean };

const createStyles = createStationStyle(({ theme, calcFS, isUserMessage }: Params) => {
  const { ink } = getBubbleColors(theme, isUserMessage);
  // The line height follows the scaled font size: 16 gives 1.35 * 16 = 21.6, rounded to 22.
  const size = calcFS(theme.fonts.sizes.baseplus);
  return {
    default: {
      secondary: { paddingBottom: 2, color: ink, fontSize: calcFS(theme.fonts.sizes.small) },
      text: { color: ink, fontSize: size, lineHeight: Math.round(1.35 * size) },
    },
  };
});
