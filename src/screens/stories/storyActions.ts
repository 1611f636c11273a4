/*
 * Builds the list of actions that a screen reader offers for a slide: go on, go back, follow the
 * link, share, open documents linked in the text, and close. The caller supplies the handlers for
 * moving, sharing and closing; the linked documents are loaded here by their ids. Until they
 * arrive, the list simply lacks them.
 */
import { useDocumentsByUUIDsQuery } from '@/api/documents';
import { makeActionSet } from '@/components/a11y/actionSet';
import { type A11yActionSet } from '@/components/a11y/utils';
import { useOpenDocument } from '@/components/richText/openLinks';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';

type StoryItemActions = {
  defaultAction: () => unknown;
  /**
   * Left out for a slide without a link, which then gets no such action.
   */
  handleCta?: () => unknown;
  isLastSlide: boolean;
  isFirstSlide: boolean;
  handleShareStory: () => unknown;
  handleGotToPreviousStory: () => unknown;
  handleClose: () => unknown;
  /**
   * In the order of the text, because the spoken numbers come from the position in this list.
   */
  inlineLinksUuids?: readonly { uuid: string; label: string }[];
  ctaLabel?: string;
};

const INLINE_LINK = 'weiterführender Link aus Text';

/** The documents that a slide's text links to, once they have arrived. */
const useLinkedDocuments = (links: StoryItemActions['inlineLinksUuids'] = []) => {
  const uuids = links.map(({ uuid }) => uuid);
  const { data } = useDocumentsByUUIDsQuery(uuids, { enabled: uuids.length > 0 });
  // Without links the result is empty whatever the query holds. Otherwise the first page of the
  // answer counts.
  const documents = uuids.length > 0 ? (data?.pages[0]?.data ?? []) : [];
  return documents.map((document, index) => {
    // The text numbers all its links, including those whose document no longer exists.
    const place = uuids.indexOf(document.uuid ?? '');
    // The document's own link text wins over the words in the slide's text. A document that isn't
    // in the list has no place, and so no label to fall back on.
    const words = document.linkText || links[place]?.label || '';
    // If a text links to a, b and c, and b is gone, the other two are still read as 1 and 3. A
    // document that isn't in the list is numbered by its position in the answer.
    return { document, label: `${(place < 0 ? index : place) + 1}. ${INLINE_LINK}: ${words}` };
  });
};

/** Actions of the element that covers a story slide while a screen reader is on. */
export const useA11yStoryItemActions = (options: StoryItemActions): A11yActionSet => {
  const { defaultAction, handleCta, isLastSlide, isFirstSlide, ctaLabel = '' } = options;
  const texts = useAppSelector(selectGeneralScreenA11yTexts);
  const openDocument = useOpenDocument();
  const linked = useLinkedDocuments(options.inlineLinksUuids);

  // Conditions that don't hold leave a false or undefined entry in the list. On the last slide the
  // default action already bears the label for closing, so the separate close action is dropped
  // there.
  return makeActionSet(
    [
      {
        id: 'active',
        label: isLastSlide ? texts.closeStory : texts.nextStory,
        handle: defaultAction,
      },
      !isFirstSlide && {
        id: 'goToPreviousStory',
        label: texts.previousStory,
        handle: options.handleGotToPreviousStory,
      },
      handleCta && {
        id: 'cta',
        label: `${texts.openStoryLink}: ${ctaLabel}`,
        handle: handleCta,
      },
      { id: 'share', label: texts.shareStory, handle: options.handleShareStory },
      ...linked.map(({ document, label }, index) => ({
        id: document.uuid ?? `link-${index}`,
        label,
        handle: () => openDocument(document),
      })),
      !isLastSlide && { id: 'close', label: texts.closeStory, handle: options.handleClose },
    ],
    defaultAction,
  );
};
