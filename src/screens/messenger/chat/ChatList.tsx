import { type ChatMessage } from '@radio/messenger';
import { useNavigation } from '@react-navigation/native';
import { type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { keepInSight, useHeaderInsets } from '@/components/layout/headerInsets';
import { LongList } from '@/components/layout/LongList';
import { useNavigationTabTrigger } from '@/navigation/useNavigationTabTrigger';
import { accessibility } from '@/platform/accessibility';
import { keyboard } from '@/platform/keyboard';
import { useTheme } from '@/theme/theme';
import { useChat } from './ChatContext';
import { MessageComponent } from './MessageComponent';
import { TypingIndicator } from './TypingIndicator';

type ChatListProps = {
  /** Newest first. */
  messages: readonly ChatMessage[];
  isBotTyping: boolean;
};

const getKey = ({ _id }: ChatMessage): string => _id;

/** How far beyond the screen messages are drawn, in points. */
const DRAW_DISTANCE = 600;
/** If the listener is this close to the end, in screens, the list follows new messages. */
const FOLLOW_DISTANCE = 0.2;

const isWeb = Platform.OS === 'web';

/** In a browser the list's own option would take the focus from the field at every new message. */
const dismissOnDrag = (): void => {
  if (keyboard.getState().visible) keyboard.dismiss();
};

/** Scrolls to the end of the list, if the listener is there already or has just sent a message. */
const useEnd = (newest: ChatMessage | undefined) => {
  const listRef = useRef<FlashListRef<ChatMessage>>(null);
  const isAtEnd = useRef(true);
  const last = useRef({ offset: 0, sizes: '' });
  const lastId = useRef(newest?._id);
  const isMoving = useAnimations();
  const { user } = useChat();
  const scrollToEnd = (animated = isMoving): void =>
    void listRef.current?.scrollToEnd({ animated });
  useNavigationTabTrigger(scrollToEnd, 0, 'QuasslMessenger');

  return {
    listRef,
    noteScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const { width, height } = layoutMeasurement;
      const before = last.current;
      const offset = contentOffset.y;
      last.current = { offset, sizes: `${width} ${height} ${contentSize.height}` };
      if (contentSize.height - height - offset < FOLLOW_DISTANCE * height) isAtEnd.current = true;
      // A turned device and longer messages move the list, too; only then its sizes change.
      else if (last.current.sizes === before.sizes && offset < before.offset)
        isAtEnd.current = false;
    },
    /** When the keyboard opens or the field grows, the newest message stays visible above it. */
    handleLayout: (): void => {
      if (isAtEnd.current) scrollToEnd(false);
    },
    /** Messages get longer on a turned device, which the list finds out late, and once sent. */
    handleGrowth: (): void => {
      const isNew = newest?._id !== lastId.current;
      lastId.current = newest?._id;
      // Whoever reads older messages also wants to see what they have just sent.
      if (isNew && newest?.user._id === user._id) isAtEnd.current = true;
      // New messages scroll in.
      if (isAtEnd.current) scrollToEnd(isNew && isMoving);
    },
  };
};

/** After a long absence the latest messages are enough. */
const MOST_READ_OUT = 3;

/** A screen reader says what the station writes while the chat is open. */
const useReadOut = (messages: readonly ChatMessage[]): void => {
  const { user } = useChat();
  const navigation = useNavigation();
  const known = useRef(messages);
  const readOut = useEffectEvent(() => {
    const news: string[] = [];
    for (const { _id, text, user: sender } of messages.slice(0, MOST_READ_OUT)) {
      if (sender._id === user._id || known.current.some((one) => one._id === _id)) break;
      if (text) news.unshift(text);
    }
    known.current = messages;
    // In one go, because phones stop reading when the next text comes.
    if (news.length > 0 && navigation.isFocused()) accessibility.announce(news.join('\n'));
  });
  useEffect(() => readOut(), [messages]);
};

/** The chat, with the newest message at the bottom. */
export const ChatList = ({ messages, isBotTyping }: ChatListProps) => {
  const { listRef, noteScroll, handleLayout, handleGrowth } = useEnd(messages[0]);
  useReadOut(messages);
  const { headerInset, scrollViewProps } = useHeaderInsets({ scrollViewOnScroll: noteScroll });
  const { maxContentWidth } = useTheme().layout;
  // Older iPhones' browsers have no `toReversed`.
  const data = useMemo(() => [...messages].reverse(), [messages]);

  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<ChatMessage>) => (
      <MessageComponent
        // The list reuses its views; the key keeps a message's state from moving to another one.
        key={item._id}
        currentMessage={item}
        previousMessage={data[index - 1]}
        nextMessage={data[index + 1]}
      />
    ),
    [data],
  );

  const typing = isBotTyping ? <TypingIndicator /> : null;
  const isEmpty = data.length === 0;
  return (
    <View
      onLayout={handleLayout}
      onTouchMove={isWeb ? dismissOnDrag : undefined}
      style={{ flex: 1 }}
    >
      <LongList
        ref={listRef}
        testID="chat"
        contentContainerStyle={{ alignSelf: 'center', width: '100%', maxWidth: maxContentWidth }}
        data={data}
        renderItem={renderItem}
        keyExtractor={getKey}
        drawDistance={DRAW_DISTANCE}
        maintainVisibleContentPosition={{ startRenderingFromBottom: true }}
        ListHeaderComponent={<View style={{ height: headerInset }} />}
        ListFooterComponent={isEmpty ? null : typing}
        automaticallyAdjustContentInsets={false}
        overrideProps={{ style: keepInSight(headerInset, 0) }}
        keyboardDismissMode={isWeb ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="never"
        onContentSizeChange={handleGrowth}
        onScroll={scrollViewProps.onScroll}
        scrollEventThrottle={16}
      />
      {/* Inside an empty list it would be at the top, but the first message comes at the
          bottom. */}
      {isEmpty ? typing : null}
    </View>
  );
};
