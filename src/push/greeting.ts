import { getEndpointConfig } from '@/config/getters';
import { setMessages } from '@radio/messenger/state';
import { store } from '@/store/store';

type Studio = { nickname: string; avatarUrl?: string };

/** A message that the studio never sent: the app itself puts it into the conversation. */
export const createStudioMessage = (
  kind: string,
  text: string,
  createdAt: number,
  { nickname, avatarUrl }: Studio,
) => ({
  _id: `${kind}-${new Date(createdAt).toISOString()}`,
  createdAt,
  text,
  pending: false,
  received: true,
  sent: false,
  system: false,
  user: { _id: 'app', avatar: avatarUrl, name: nickname },
});

/** A new conversation starts with only the studio's greeting, if the station has one. */
export const addInitialMessage = (): void => {
  const { message, ...studio } = getEndpointConfig().vlkMessengerService.emptyRoom;
  const greeting = createStudioMessage('initialMessage', message, Date.now(), studio);
  store.dispatch(setMessages(message ? [greeting] : []));
};
