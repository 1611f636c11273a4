import { getEndpointConfig } from '@/config/getters';
import { setMessages } from '@radio/messenger/state';
import { store } from '@/store/store';

/** A new conversation starts with only the studio's greeting. */
export const addInitialMessage = (): void => {
  const { message, nickname, avatarUrl } = getEndpointConfig().vlkMessengerService.emptyRoom;
  const now = new Date();
  const greeting = {
    _id: `initialMessage-${now.toISOString()}`,
    createdAt: now.getTime(),
    text: message,
    image: undefined,
    pending: false,
    received: true,
    sent: false,
    system: false,
    user: { _id: 'app', avatar: avatarUrl, name: nickname },
  };
  store.dispatch(setMessages([greeting]));
};
