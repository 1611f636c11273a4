/*
 * Fills the empty room for followed programmes: picture, explanation and a button that calls
 * onOpenAll, so the owner decides where it leads. The explanation contains an icon, and a screen
 * reader gets a separate wording without it, both as the visible text and as the label.
 */
import { useScreenReader } from '@/components/a11y/screenReader';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { translateTemplateString } from '@/components/text/templateString';
import {
  selectFavoritesScreenA11yTextsV2,
  selectFavoritesScreenTextsV2,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { FavouritesRoom } from './FavouritesRoom';
import { ProgrammesPicture } from './roomPictures';

export const EmptySendungenFavV2 = ({ onOpenAll }: { onOpenAll: () => void }) => {
  const texts = useAppSelector(selectFavoritesScreenTextsV2);
  const spoken = useAppSelector(
    selectFavoritesScreenA11yTextsV2,
  ).emptyPodcastListFirstParagrapha11y;
  const isScreenReaderOn = useScreenReader();
  // Sized here for this sentence; it takes the place of the star placeholder in the template.
  const star = <IconFont name={ICON_FONT.ABONNIEREN} style={{ fontSize: 20 }} />;
  return (
    <FavouritesRoom
      picture={<ProgrammesPicture />}
      text={
        isScreenReaderOn
          ? spoken
          : translateTemplateString(texts.emptyPodcastListFirstParagraph, { star })
      }
      textA11y={spoken}
      button={{ children: texts.emptyPodcastListButtonLabel, onPress: onOpenAll }}
    />
  );
};
