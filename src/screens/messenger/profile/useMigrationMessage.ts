import { setMessages, sliceMessages } from '@radio/messenger/state';
import { useEffect } from 'react';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { selectEndpointConfig } from '@/config/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

const EARLIER_MS = 1000;

/** Tells returning listeners, before the greeting, why their chat starts anew. */
export const useMigrationMessage = (isWanted: boolean): void => {
  const dispatch = useAppDispatch();
  const messages = useAppSelector(sliceMessages);
  const { migrationMessage } = useAppSelector(selectMessengerScreenTexts);
  const { nickname, avatarUrl } =
    useAppSelector(selectEndpointConfig).ugcMessengerService.emptyRoom;

  useEffect(() => {
    const [greeting] = messages;
    if (!isWanted || !greeting || messages.length > 1) return;
    const createdAt = new Date(greeting.createdAt).getTime() - EARLIER_MS;
    dispatch(
      setMessages([
        greeting,
        {
          _id: `migrationMessage-${new Date(createdAt).toISOString()}`,
          createdAt,
          text: migrationMessage,
          pending: false,
          received: true,
          sent: false,
          system: false,
          user: { _id: 'app', avatar: avatarUrl, name: nickname },
        },
      ]),
    );
  }, [isWanted, messages, migrationMessage, nickname, avatarUrl, dispatch]);
};
