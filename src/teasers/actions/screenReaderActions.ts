/*
 * Builds the action sets that screen readers get for the different kinds of teasers. Audio and
 * temporary stream teasers take their entries from `useDocumentActions`, while video, podcast and
 * story teasers put theirs together here. Each hook hands `makeActionSet` the entries and,
 * separately, the function for the plain tap. Except for temporary streams, that same function is
 * also the last entry, so opening can be reached both ways.
 */
import { type CDSDocument } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { makeActionSet } from '@/components/a11y/actionSet';
import { type A11yActionSet } from '@/components/a11y/utils';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { refuseStart } from '@/player/playing/startRule';
import { useVideoIsValid } from '@/player/media/validity';
import { useAppSelector } from '@/store/hooks';
import { useDocumentActions } from './useDocumentActions';

/** What a teaser does when it is pressed, offered as its last action. */
type OpenRecord = { label?: string; action?: () => unknown };

/**
 * The default label applies only when none is given; `action` may be undefined, and the entry is
 * listed all the same.
 */
const toOpenItem = ({ label = 'Beitrag öffnen', action }: OpenRecord) => ({
  id: 'active',
  label,
  handle: action,
});

/** For audio teasers; `hasProgrammeLink` offers the programme on every route. */
export const useA11yAudioTeaserActions = (
  item: CDSDocument,
  hasProgrammeLink: boolean,
  open: OpenRecord = {},
): A11yActionSet => {
  const actions = useDocumentActions('screenReader', item, { hasProgrammeLink });
  return makeActionSet([...actions, toOpenItem(open)], open.action);
};

/** For teasers of temporary streams. */
export const useA11yTemporaryStreamTeaserActions = (
  item: CDSDocument,
  open: Pick<OpenRecord, 'action'>,
): A11yActionSet => makeActionSet(useDocumentActions('streamScreenReader', item), open.action);

export const useA11yVideoTeaserActions = (
  item: CDSDocument,
  play: () => unknown,
  open: OpenRecord = {},
): A11yActionSet => {
  // A video that is not valid puts false in place of playing and sharing, which leaves opening as
  // its one action.
  const isValid = useVideoIsValid(item);
  const { shareLink, title = '', programme } = item;
  return makeActionSet(
    [
      isValid && {
        id: 'play',
        label: 'Video abspielen',
        // The start rule is asked at the press and not while rendering, so the answer fits the
        // moment of the start.
        handle: () => (refuseStart() ? undefined : play()),
      },
      isValid &&
        !!shareLink && {
          id: 'share',
          label: 'Video teilen',
          handle: () => shareTeaser(shareLink, title, programme?.title ?? '', false),
        },
      toOpenItem(open),
    ],
    open.action,
  );
};

/**
 * The caller owns the subscription state: `isSubscribed` changes just the label, and `toggle` has
 * to work in both directions.
 */
export const useA11yPodcastTeaserActions = (
  toggle: () => unknown,
  open?: () => unknown,
  isSubscribed = false,
): A11yActionSet => {
  const { podcastUnsubscribeLabel } = useAppSelector(selectActionSheetScreenTexts);
  return makeActionSet(
    [
      {
        id: 'subscribe',
        label: isSubscribed ? podcastUnsubscribeLabel : 'Podcast abonnieren',
        handle: toggle,
      },
      toOpenItem({ label: 'Podcast öffnen', action: open }),
    ],
    open,
  );
};

export const useA11yStoryTeaserActions = (open: () => unknown): A11yActionSet =>
  makeActionSet([toOpenItem({ label: 'Story öffnen', action: open })], open);
