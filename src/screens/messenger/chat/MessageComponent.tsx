/*
 * Lays out one chat row by combining the day, either a system text or a bubble with its avatar,
 * and the reply options. The neighbouring messages travel along in the props, because the day
 * looks at the previous message and the spacing and avatar at the next one.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { MessengerBubble } from '../bubbles/MessengerBubble';
import { isFromSame, type MessageInContext } from '../neighbours';
import { useChat } from './ChatContext';
import { MessageReplyOptions } from './MessageReplyOptions';
import { MessengerAvatar } from './MessengerAvatar';
import { MessengerDay } from './MessengerDay';
import { MessengerSystemMessage } from './MessengerSystemMessage';

/** One row of the chat: the date if it is a new day, the sender's picture, and the message. */
export const MessageComponent = memo((props: MessageInContext) => {
  const { currentMessage, nextMessage } = props;
  // The user comes from the context, so a new context value renders the row again even if
  // `deepCompareProps` sees no change in the props.
  const { user } = useChat();
  const isOwn = currentMessage.user._id === user._id;
  const styles = useThemedStyles(createStyles, {
    isOwn,
    isContinued: isFromSame(currentMessage, nextMessage),
  });
  // Stands to the right of the listener's own bubble and to the left of other senders' bubbles;
  // system messages leave it out.
  const avatar = <MessengerAvatar {...props} />;
  return (
    <View style={styles.row} testID={currentMessage._id}>
      {currentMessage.createdAt ? <MessengerDay {...props} /> : null}
      {currentMessage.system ? (
        <MessengerSystemMessage text={currentMessage.text} />
      ) : (
        <View style={styles.line}>
          {isOwn ? null : avatar}
          <MessengerBubble bubbleProps={{ ...props, user }} />
          {isOwn ? avatar : null}
        </View>
      )}
      <MessageReplyOptions replyOptions={currentMessage.replyOptions} />
    </View>
  );
}, deepCompareProps);
// The arrow function inside `memo` has no name that developer tools could show.
MessageComponent.displayName = 'MessageComponent';

type Params = StyleFactoryParams & { isOwn: boolean; isContinued: boolean };

const createStyles = createStationStyle(({ isOwn, isContinued }: Params) => ({
  default: {
    row: { paddingBottom: isContinued ? 2 : 10 },
    line: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: isOwn ? 'flex-end' : 'flex-start',
      marginHorizontal: 8,
    },
  },
}));
