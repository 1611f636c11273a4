import { CDSServiceEnum } from '@/api/model';
import { navigate } from '@/signals/navigation';
import { type MediaTypeProviderProps } from '@/teasers/types';

type Invitation = Pick<MediaTypeProviderProps, 'item' | 'onPressTeaser'>;

/** Opens the chat from an invitation to write. It covers the page, and closing it leads back. */
export const openMessengerInvitation = ({ item, onPressTeaser }: Invitation): void => {
  onPressTeaser?.(item, { trackingTitle: item.parameterAttributes?.TeaserTitel ?? '' });
  if (item.service === CDSServiceEnum.Messenger) navigate('TeaserMessengerStack');
};
