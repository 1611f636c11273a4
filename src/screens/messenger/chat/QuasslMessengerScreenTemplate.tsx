/*
 * Puts the message list and the composer on one page and supplies the rows with the chat context.
 * Sending and retrying from rows or composer go through `goOn`, which starts the work and then
 * settles the focus; voice messages go straight to the prop. The page's bottom padding follows the
 * keyboard.
 */
import { type ChatMessage } from '@radio/messenger';
import { sliceQuasslUserId } from '@radio/messenger/state';
import { voidPromise } from '@radio/toolkit';
import { useNavigation } from '@react-navigation/native';
import { useMemo, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { Page } from '@/components/layout/Page';
import { useKeyboard } from '@/components/layout/layout';
import { keyboard } from '@/platform/keyboard';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { useTheme } from '@/theme/theme';
import { type Field } from '../composer/ComposerField';
import { MessengerComposer } from '../composer/MessengerComposer';
import { type Chat, ChatContext } from './ChatContext';
import { ChatList } from './ChatList';
import { type VoiceMessage } from './useConversation';

type TemplateProps = {
  /** Newest first. */
  messages: ChatMessage[];
  isBotTyping: boolean;
  onSend: (messages?: ChatMessage[]) => Promise<void>;
  onSendAudioMessage: (message: VoiceMessage) => Promise<void>;
  onRetry: (message: ChatMessage) => Promise<void>;
};

/** Rows that don't re-render still call the latest version of these functions. */
const useChatValue = ({ onSend, onRetry }: TemplateProps) => {
  const fieldRef = useRef<Field>(null);
  const isScreenReaderOn = useScreenReader();
  // Falls back to an empty id while the store has none.
  const _id = useAppSelector(sliceQuasslUserId) ?? '';
  const name = useAppSelector((state) => selectMessengerProfile(state).profileItems.nickname);
  // Holds the screen reader setting as well, so switching it doesn't create a new context value.
  const latest = useLatestRef({ onSend, onRetry, isScreenReaderOn });
  // A new value would re-render every row that uses the context, so it changes only with the
  // user's id or name.
  const chat = useMemo<Chat>(() => {
    /** The pressed button disappears, and the focus with it. Others don't want the keyboard now. */
    const goOn = (sending: Promise<void>): void => {
      // The focus moves at once, without waiting for the sending to finish.
      voidPromise(sending);
      // With a screen reader the field gets the focus in any case; otherwise only when
      // `isOnScreen` reports no on-screen keyboard, so that none pops up.
      const isFocusNeeded = latest.current.isScreenReaderOn || !keyboard.isOnScreen();
      if (isFocusNeeded) setAccessibilityFocus(fieldRef.current);
    };
    return {
      user: { _id, name },
      onSend: (messages) => goOn(latest.current.onSend(messages)),
      onRetry: (message) => goOn(latest.current.onRetry(message)),
    };
  }, [_id, name, latest]);
  return { chat, fieldRef };
};

/** Space for the app's bars at the end of the page, until the keyboard covers them. */
const useSpaceBelow = (isInTab: boolean): number => {
  const { visible, height } = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  const { mainTabBarHeight } = useTheme().layout;
  // The keyboard's height replaces the other spaces instead of adding to them. With an inset of 34
  // and a tab bar of 50, the padding is 84 in a tab and 34 outside; a keyboard of 300 makes it
  // 300.
  if (visible) return height;
  return bottom + (isInTab ? mainTabBarHeight : 0);
};

export const QuasslMessengerScreenTemplate = (props: TemplateProps) => {
  // The chat can also be opened above the tabs, where no tab bar needs space.
  const isInTab = useNavigation().getParent()?.getState()?.type === 'tab';
  const { chat, fieldRef } = useChatValue(props);
  const paddingBottom = useSpaceBelow(isInTab);
  return (
    <ChatContext value={chat}>
      <Page style={{ paddingBottom }}>
        <ChatList isBotTyping={props.isBotTyping} messages={props.messages} />
        <MessengerComposer
          ref={fieldRef}
          onSend={chat.onSend}
          onSendAudioMessage={(message) => void props.onSendAudioMessage(message)}
          user={chat.user}
        />
      </Page>
    </ChatContext>
  );
};
