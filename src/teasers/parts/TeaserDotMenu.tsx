/*
 * Draws a small button that opens a sheet for one document, and draws nothing if the document
 * can't be subscribed to, isn't a favourite and has no valid audio. `useTeaserSheet` supplies both
 * the sheet, which is rendered beside the button, and the function that shows it.
 */
import { View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectDiscoverScreenA11yTexts } from '@/config/screenSelectors';
import { useAudioIsValid } from '@/player/media/validity';
import { useAppSelector } from '@/store/hooks';
import { isAudioFavorite } from '@/store/slices/favoritesSlice';
import { trackButton } from '@/teasers/actions/trackButton';
import { FooterButton } from './FooterButton';
import { useTeaserSheet } from './teaserSheet';

type DotMenuProps = { item: CDSDocument; isEmphasised?: boolean };

/** The three dots among the small buttons of a card. */
export const TeaserDotMenu = ({ item, isEmphasised }: DotMenuProps) => {
  const { teaserMoreButton } = useAppSelector(selectDiscoverScreenA11yTexts);
  // Being a favourite is enough to keep the button, so an expired audio that was saved still has
  // its menu.
  const isFavorite = useAppSelector((state) => isAudioFavorite(state, item.uuid ?? ''));
  // This and the other hooks have to stay above the early return, since their number must not
  // change when the audio expires while the card is shown.
  const isValid = useAudioIsValid(item);
  const { show, sheet } = useTeaserSheet(item);
  if (!item.isSubscribable && !isFavorite && !isValid) return null;
  return (
    <View>
      <FooterButton
        icon={ICON_FONT.DOTS}
        isEmphasised={isEmphasised}
        kind="dots"
        label={teaserMoreButton}
        onPress={() => {
          trackButton(item, 'DOT_MENU');
          show();
        }}
      />
      {sheet}
    </View>
  );
};
