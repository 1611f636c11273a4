/*
 * Chooses what to show when the list of saved audios has no rows. With a filter active, the room
 * only has a headline and a text about the filter; without one, it explains saving with a picture,
 * an inline icon and a button to the search. The sentence exists twice, once with the icon for the
 * eye and once as plain text for the screen reader.
 */
import { useScreenReader } from '@/components/a11y/screenReader';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { translateTemplateString } from '@/components/text/templateString';
import {
  selectFavoritesScreenA11yTextsV2,
  selectFavoritesScreenTextsV2,
} from '@/config/screenSelectors';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { type AudioSortFilter } from '@/store/slices/globalSettingsSlice';
import { FavouritesRoom } from './FavouritesRoom';
import { FILTER_TYPES } from './filterAudios';
import { AudiosPicture } from './roomPictures';

type EmptyAudioFavProps = { activeFilterMethod: AudioSortFilter['filterMethod'] };

export const EmptyAudioFavV2 = ({ activeFilterMethod }: EmptyAudioFavProps) => {
  const texts = useAppSelector(selectFavoritesScreenTextsV2);
  const a11yTexts = useAppSelector(selectFavoritesScreenA11yTextsV2);
  const isScreenReaderOn = useScreenReader();
  // Under a filter, an empty list doesn't mean that nothing is saved, so the introduction would
  // mislead.
  if (activeFilterMethod !== FILTER_TYPES.ALL_AUDIOS) {
    return (
      <FavouritesRoom
        headline={texts.emptyRoomFilterActiveHeadline}
        text={texts.emptyRoomFilterActiveText}
      />
    );
  }
  const spoken = a11yTexts.emptyListFirstParagrapha11y;
  // Fills the star placeholder in the sentence. The result is no longer a plain string, so the
  // label needs its own text.
  const star = <IconFont name={ICON_FONT.FLAG_INACTIVE} />;
  return (
    <FavouritesRoom
      picture={<AudiosPicture />}
      text={
        isScreenReaderOn ? spoken : translateTemplateString(texts.emptyListFirstParagraph, { star })
      }
      textA11y={spoken}
      button={{
        children: texts.emptyListButtonLabel,
        accessibilityLabel: a11yTexts.linkToDiscoverScreen,
        onPress: () =>
          navigate('Home', { screen: 'SearchTab', params: { screen: 'SearchScreen', pop: true } }),
      }}
    />
  );
};
