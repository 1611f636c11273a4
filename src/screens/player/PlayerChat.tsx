/*
 * Offers a teaser that opens the chat, with its texts taken from the store, and renders nothing
 * unless the current track is a live stream.
 */
import { View } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMaxiPlayerScreenTexts } from '@/config/screenSelectors';
import { useCurrentTrack } from '@/player/hooks';
import { useAppSelector } from '@/store/hooks';
import { openChat } from '@/teasers/actions/openChat';
import { MaxiPlayerNavigationTeaser } from './MaxiPlayerNavigationTeaser';

/**
 * Takes no arguments, so whatever the teaser hands to its press handler doesn't reach `openChat`.
 */
const handlePressMesssnger = (): void => openChat();

/** Opens the chat with the station during a live stream. */
export const PlayerChat = ({ inset }: { inset: number }) => {
  // For other tracks even the padded box is left out, so it takes up no room.
  const { isLiveStream } = useCurrentTrack();
  const { sendusamessage, contactusnow } = useAppSelector(selectMaxiPlayerScreenTexts);
  return isLiveStream ? (
    <View style={{ paddingHorizontal: inset }}>
      <MaxiPlayerNavigationTeaser
        title={sendusamessage}
        buttonIcon={ICON_FONT.TAB_MESSENGER_ACTIVE}
        buttonText={contactusnow}
        onPress={handlePressMesssnger}
      />
    </View>
  ) : null;
};
