import { type ChatMessage } from '@radio/messenger';
import { sliceQuasslUserId } from '@radio/messenger/state';
import { voidPromise } from '@radio/toolkit';
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Page } from '@/components/layout/Page';
import { useKeyboard } from '@/components/layout/layout';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { useTheme } from '@/theme/theme';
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
const useChatValue = ({ onSend, onRetry }: TemplateProps): Chat => {
  const _id = useAppSelector(sliceQuasslUserId) ?? '';
  const name = useAppSelector((state) => selectMessengerProfile(state).profileItems.nickname);
  const latest = useLatestRef({ onSend, onRetry });
  return useMemo(
    () => ({
      user: { _id, name },
      onSend: (messages) => voidPromise(latest.current.onSend(messages)),
      onRetry: (message) => voidPromise(latest.current.onRetry(message)),
    }),
    [_id, name, latest],
  );
};

/** Space for the app's bars at the end of the page, until the keyboard covers them. */
const useSpaceBelow = (isInTab: boolean): number => {
  const { visible, height } = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  const { mainTabBarHeight } = useTheme().layout;
  if (visible) return height;
  return bottom + (isInTab ? mainTabBarHeight : 0);
};

export const QuasslMessengerScreenTemplate = (props: TemplateProps) => {
  const isInTab = useNavigation().getParent()?.getState()?.type === 'tab';
  const chat = useChatValue(props);
  const paddingBottom = useSpaceBelow(isInTab);
  return (
    <ChatContext value={chat}>
      <Page style={{ paddingBottom }}>
        <ChatList isBotTyping={props.isBotTyping} messages={props.messages} />
        <MessengerComposer
          onSend={chat.onSend}
          onSendAudioMessage={(message) => void props.onSendAudioMessage(message)}
          user={chat.user}
        />
      </Page>
    </ChatContext>
  );
};
