/*
 * Decides whether a message with a file shows its progress, its failure or the file itself.
 * `showWhenSent` wraps a file component in that choice, and the audio, image and video templates
 * are each made with it. The state is read from the message and from the store's list of failed
 * messages; nothing is kept here.
 */
import { type ComponentType, memo } from 'react';
import { ActivityIndicator } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getBubbleColors } from './bubbleColors';
import { BubbleFrame } from './BubbleFrame';
import { getStampText } from './BubbleTimeStamp';
import { NotSent } from './NotSent';
import { type BubbleTemplateProps } from './types';

type UploadingProps = Pick<BubbleTemplateProps, 'shape'> & { text: string };

const UploadingBubble = ({ shape, text }: UploadingProps) => {
  // The spinner takes its colour from the text style, so both follow the theme together.
  const styles = useThemedStyles(createStyles);
  return (
    <BubbleFrame shape={shape} style={styles.row}>
      <CustomText style={styles.text}>{text}</CustomText>
      <ActivityIndicator color={styles.text.color} size="small" />
    </BubbleFrame>
  );
};

/** The reason, and a button to retry. */
const FailedBubble = ({ bubbleProps, shape, name, time }: BubbleTemplateProps) => {
  const { currentMessage: message } = bubbleProps;
  const texts = useAppSelector(selectMessengerScreenTexts);
  const styles = useThemedStyles(createStyles);
  // A status without an entry, such as 404, gets the general text. So does a message that has no
  // status but is listed as failed: it is looked up as 0.
  const reasons: Partial<Record<number, string>> = { 413: texts.error_413, 415: texts.error_415 };
  return (
    <BubbleFrame
      shape={shape}
      sign={<NotSent message={message} />}
      stamp={getStampText(name, time)}
    >
      <CustomText style={styles.text}>
        {reasons[message.responseStatusCode ?? 0] ?? texts.uploadError}
      </CustomText>
    </BubbleFrame>
  );
};

/**
 * Limits the callers to keys of the messenger texts that describe an upload.
 */
type Text = 'audioUploading' | 'imageUpload' | 'imageUploading' | 'videoUploading';

/**
 * Shows a message's file as soon as the service has it. `processing` is shown while the service has
 * received the file, but has no address for it yet.
 */
export const showWhenSent = (
  File: ComponentType<BubbleTemplateProps>,
  sending: Text,
  processing = sending,
) => {
  // The order of the checks matters. `uploading` comes first, so that a retry shows progress
  // although the old status, say 413, is still on the message. Failures come next, before any file
  // is shown.
  const FileBubble = (props: BubbleTemplateProps) => {
    const { currentMessage: message } = props.bubbleProps;
    const { _id, uploading, responseStatusCode = 0, image, imageLocal } = message;
    const texts = useAppSelector(selectMessengerScreenTexts);
    // Selecting the boolean instead of the list means that a bubble is rendered again only if its
    // own entry changes.
    const isListed = useAppSelector(({ temp }) => temp.messengerErrorConversations.includes(_id));
    if (uploading) return <UploadingBubble shape={props.shape} text={texts[sending]} />;
    if (isListed || responseStatusCode >= 300) return <FailedBubble {...props} />;
    // Only an empty `image` means that the address is still to come; an undefined one, as a
    // recording may have, passes. A local picture can be shown without waiting for the service.
    if (image !== '' || imageLocal) return <File {...props} />;
    return <UploadingBubble shape={props.shape} text={texts[processing]} />;
  };
  // Compares by content, so a new but equal props object doesn't render the bubble again. Call
  // `showWhenSent` at module level: inside a render it would create a new component type each
  // time, and the file would be mounted anew.
  return memo(FileBubble, deepCompareProps);
};

/**
 * The ink is that of the listener's own bubbles. A font size of 20 gives a line height of 27.
 */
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
