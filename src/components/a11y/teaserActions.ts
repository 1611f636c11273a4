/*
 * Builds the screen-reader actions of video, podcast and story teasers. Each of these functions
 * lists its actions and hands them to `makeActionSet`, together with the function that opens the
 * teaser, which therefore appears twice: as the handler of 'active' and as the second argument.
 * Only the video's list depends on validity, while the podcast's changes its label with the
 * subscription.
 */
import { useNavigation } from '@react-navigation/native';
import { type CDSDocument } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { makeActionSet, type OpenRecord } from '@/components/a11y/actionSet';
import { type A11yActionSet } from '@/components/a11y/utils';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { refuseStart } from '@/player/startRule';
import { useVideoIsValid } from '@/player/validity';
import { type DetailParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';

/**
 * Has a label but no `action`: a caller that relies on this default gets an 'active' entry without
 * a handler.
 */
const OPEN_TEASER: OpenRecord = { label: 'Beitrag öffnen' };

/**
 * Ties each route name to its own params, so that a call with another route's params doesn't
 * compile.
 */
type DetailNavigation = {
  navigate: <Name extends keyof DetailParams>(name: Name, params: DetailParams[Name]) => void;
};

export const useDetailNavigation = () => useNavigation<DetailNavigation>();

export const useA11yVideoTeaserActions = (
  item: CDSDocument,
  play: () => unknown,
  open: OpenRecord = OPEN_TEASER,
): A11yActionSet => {
  const isValid = useVideoIsValid(item);
  const { shareLink, title = '', programme } = item;
  // A condition that fails leaves a falsy entry in the list in place of the action. 'active' has
  // no condition and stays even when the video isn't valid.
  return makeActionSet(
    [
      isValid && {
        id: 'play',
        label: 'Video abspielen',
        // `refuseStart` is asked when the action runs, not when the list is built, so the answer
        // fits the moment of the tap.
        handle: () => (refuseStart() ? undefined : play()),
      },
      isValid &&
        !!shareLink && {
          id: 'share',
          label: 'Video teilen',
          handle: () => shareTeaser(shareLink, title, programme?.title ?? '', false),
        },
      { id: 'active', label: open.label, handle: open.action },
    ],
    open.action,
  );
};

export const useA11yPodcastTeaserActions = (
  toggle: () => unknown,
  open?: () => unknown,
  isSubscribed = false,
): A11yActionSet => {
  // Only the label for unsubscribing comes from the configuration; the one for subscribing is
  // fixed below.
  const { podcastUnsubscribeLabel } = useAppSelector(selectActionSheetScreenTexts);
  return makeActionSet(
    [
      {
        id: 'subscribe',
        label: isSubscribed ? podcastUnsubscribeLabel : 'Podcast abonnieren',
        handle: toggle,
      },
      { id: 'active', label: 'Podcast öffnen', handle: open },
    ],
    open,
  );
};

/**
 * `open` is required here, unlike the podcast's, so the single action always has a handler.
 */
export const useA11yStoryTeaserActions = (open: () => unknown): A11yActionSet =>
  makeActionSet([{ id: 'active', label: 'Story öffnen', handle: open }], open);
