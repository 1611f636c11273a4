import { ActivityIndicator } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { type RootState } from '@/store/store';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getBubbleColors } from './bubbleColors';
import { BubbleFrame } from './BubbleFrame';
import { getStampText } from './BubbleTimeStamp';
import { NotSent } from './NotSent';
import { type BubbleTemplateProps } from './types';

/** Shown instead of a file that is being sent. */
export const UploadingBubble = (props: BubbleTemplateProps & { text: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <BubbleFrame shape={props.shape} style={styles.row}>
      <CustomText style={styles.text}>{props.text}</CustomText>
      <ActivityIndicator color={styles.text.color} size="small" />
    </BubbleFrame>
  );
};

/** Shown instead of a file that wasn't sent: the reason, and a button to retry. */
export const FailedBubble = ({ bubbleProps, shape, name, time }: BubbleTemplateProps) => {
  const { currentMessage: message, onRetry } = bubbleProps;
  const texts = useAppSelector(selectMessengerScreenTexts);
  const styles = useThemedStyles(createStyles);
  const reasons: Partial<Record<number, string>> = { 413: texts.error_413, 415: texts.error_415 };
  return (
    <BubbleFrame
      shape={shape}
      sign={<NotSent message={message} onRetry={onRetry} />}
      stamp={getStampText(name, time)}
    >
      <CustomText style={styles.text}>
        {reasons[message.responseStatusCode ?? 0] ?? texts.uploadError}
      </CustomText>
    </BubbleFrame>
  );
};

/** True if the service has rejected the file, or the connection has failed. */
export const useIsFailed = ({ bubbleProps }: BubbleTemplateProps): boolean => {
  const { _id, responseStatusCode = 0 } = bubbleProps.currentMessage;
  const isListed = useAppSelector((state: RootState) =>
    state.temp.messengerErrorConversations.includes(String(_id)),
  );
  return isListed || responseStatusCode >= 300;
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const size = calcFS(theme.fonts.sizes.base);
  return {
    default: {
      row: { flexDirection: 'row', alignItems: 'center', gap: theme.padding.main },
      text: {
        flexShrink: 1,
        color: getBubbleColors(theme, true).ink,
        fontSize: size,
        lineHeight: Math.round(1.35 * size),
        textAlign: 'right',
      },
    },
  };
});
