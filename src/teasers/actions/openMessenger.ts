import { type CDSDocument } from '@/api/model';
import { navigate } from '@/signals/navigation';

/** Opens the chat with a question about an audio. */
export const useOpenMessengerAudio = (_item: CDSDocument) => (): void =>
  navigate('Home', { screen: 'MessengerTab', params: { screen: 'QuasslMessenger', params: {} } });
